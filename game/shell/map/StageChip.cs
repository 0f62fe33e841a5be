using System.Globalization;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>A stage on the map, with a look into it. It opens the level. What it shows is found out once, when it is first seen.</summary>
public sealed class StageChip : SceneComponent
{
    public SceneObject lockOverlay = null!;
    public Button button = null!;
    public Label text = null!;
    public SceneObject selector = null!;

    /// <summary>Marks an open bonus stage that was never played, and one that is solved.</summary>
    public SceneObject badge = null!;
    public SceneObject checkMark = null!;

    /// <summary>The place for a star, and the star that was found.</summary>
    public SceneObject starObject = null!;
    public SceneObject starBody = null!;
    public Image image = null!;

    /// <summary>How high it is.</summary>
    public float Size = 148;

    private bool isInit;

    public LevelData? data { get; set; }

    public bool IsCurrentInScreen { get; private set; }

    public bool IsSelected { get; private set; }

    public void Show()
    {
        Object.Active = IsCurrentInScreen = true;
        if (!isInit)
        {
            isInit = true;
            UpdateView();
        }
    }

    public void Hide() => Object.Active = IsCurrentInScreen = false;

    public bool IsInScreen()
    {
        float half = Size * Transform.LocalScale.Y * Object.Parent!.Transform.Matrix.M22 / 2;
        float y = Transform.Position.Y;
        return y + half >= 0 && y - half < World.ScreenSize.Y;
    }

    public void Select() => selector.Active = IsSelected = true;

    public void OnButtonPressed()
    {
        if (data is not null)
        {
            SoundManager.Instance.PlaySE("Select");
            User.Instance.currentLevel = data.level;
            GameManager.Instance.SwitchScene("Game");
        }
    }

    /// <summary>The picture may take a moment. Until then the curtain is closed.</summary>
    protected override void FrameStep()
    {
        if (World.IsSeen && image.Sprite is null && button.Interactable && data is not null && MapImages.Get(data.level) is { } picture)
        {
            (image.Sprite, image.Color) = (picture, Color.White);
        }
    }

    private void UpdateView()
    {
        if (data is null)
        {
            return;
        }

        User user = User.Instance;
        bool isUnlocked = user.IsUnlocked(data.stage);
        lockOverlay.Active = !isUnlocked;
        button.Interactable = isUnlocked;
        if (data.IsBonusLevel)
        {
            UserLevelData record = user.GetUserLevelData(data.stage);
            badge.Active = isUnlocked && !record.isLaunched;
            checkMark.Active = record.isCleared;
            MessageManager messages = MessageManager.Instance;
            messages.SetMessage(text, $"{messages.GetMessage((int)MessageId.Bonus)} {data.bonusStageId}");
        }
        else
        {
            text.Text = data.stage.ToString(CultureInfo.InvariantCulture);
            starObject.Active = data.IsStar && user.IsStarModeUnlocked(data);
            starBody.Active = user.IsStarAquired(data.stage);
        }
    }
}
