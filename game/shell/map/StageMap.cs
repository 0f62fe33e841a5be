using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The painted world in which the player picks a stage. The road climbs it hill by hill, to and fro, with three stages on each.</summary>
public sealed class StageMap : Popup
{
    /// <summary>Holds all hills, and is scrolled.</summary>
    public SceneObject land = null!;
    public SceneObject hill = null!;
    public StageChip chip = null!;

    /// <summary>The hill at which the road ends.</summary>
    public SceneObject lastHill = null!;
    public Button closeButton = null!;

    private const int StagesOnHill = 3;
    private const float StageDistance = 220;
    private const float HillHeight = 400;
    private const float FirstRoad = 240;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        LevelDatabase db = LevelMaster.Instance.db;
        closeButton.Interactable &= db.GetLevelData(User.Instance.currentLevel) is not null;
        Build(db.datas.FindAll(data => data.IsBuilt));
    }

    /// <summary>Then the player has to pick a stage.</summary>
    public void DisableCloseButton() => closeButton.Interactable = false;

    public void OnPressInfoButton() => Create<InfoPopup>(Common.INFO_POPUP_PATH).Show();

    protected override void OnBackKeyPressed()
    {
        if (closeButton.Interactable)
        {
            Hide();
        }
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }

    private static float RoadOf(int hill) => FirstRoad + (HillHeight * hill);

    private static int WayOf(int hill) => hill % 2 == 0 ? 1 : -1;

    /// <summary>Lower hills stand before higher ones. The player sees first how far he has come.</summary>
    private void Build(List<LevelData> stages)
    {
        int hills = (stages.Count + StagesOnHill - 1) / StagesOnHill;
        Place(lastHill, hills);
        for (int i = hills - 1; i >= 0; i--)
        {
            Place(hill.Clone(), i);
        }

        for (int i = 0; i < stages.Count; i++)
        {
            int row = i / StagesOnHill;
            SceneObject stage = chip.Object.Clone();
            stage.Transform.Area.AnchoredPosition = new Vector2(((i % StagesOnHill) - 1) * StageDistance * WayOf(row), RoadOf(row));
            stage.Get<StageChip>()!.Init(stages[i]);
        }

        float height = MathF.Max(RoadOf(hills) + HillHeight, Canvas.Height);
        int latest = User.Instance.GetLatestLevel is { } record ? stages.FindIndex(data => data.stage == record.stage) : 0;
        land.Transform.Area.SizeDelta = land.Transform.Area.SizeDelta with { Y = height };
        land.Transform.Area.AnchoredPosition = new Vector2(0, -Math.Clamp(RoadOf(latest / StagesOnHill) - (Canvas.Height / 2), 0, height - Canvas.Height));
    }

    private static void Place(SceneObject hill, int number)
    {
        hill.Transform.Area.AnchoredPosition = new Vector2(0, RoadOf(number));
        hill.Transform.LocalScale = new Vector3(WayOf(number), 1, 1);
        hill.Active = true;
    }
}
