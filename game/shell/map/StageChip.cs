using System.Globalization;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Tamsel.Data;

namespace Tamsel;

/// <summary>A stage on the map. Whoever touches it goes there.</summary>
public sealed class StageChip : SceneComponent
{
    public Button button = null!;
    public Label text = null!;
    public SceneObject lockOverlay = null!;

    /// <summary>Lies over a stage that is solved.</summary>
    public SceneObject checkMark = null!;

    /// <summary>The ring around the stage that the player comes from.</summary>
    public SceneObject selector = null!;

    private LevelData? data;

    public void Init(LevelData data)
    {
        this.data = data;
        User user = User.Instance;
        text.Text = data.IsBonusLevel
            ? $"{MessageManager.Instance.GetMessage((int)Common.MessageId.Bonus)} {data.bonusStageId}"
            : data.stage.ToString(CultureInfo.InvariantCulture);
        button.Interactable = user.IsUnlocked(data.stage);
        lockOverlay.Active = !button.Interactable;
        checkMark.Active = user.IsCleared(data.stage);
        selector.Active = data.level == user.currentLevel;
        Object.Active = true;
    }

    public void OnButtonPressed()
    {
        User.Instance.currentLevel = data!.level;
        GameManager.Instance.SwitchScene("Game");
    }
}
