using static Tamsel.Common;

namespace Tamsel;

/// <summary>All stages of a bonus game, of which those that the player has reached can be chosen. It opens with the last of these in sight.</summary>
public sealed class BonusGameLevelSelectPopup : Dialog
{
    public BonusGameLevelSelectButton buttonTemplate = null!;
    public GridLayout content = null!;
    public Label title = null!;

    /// <summary>One for each game, in their order.</summary>
    public List<SceneObject> icons = [];

    /// <summary>0 if the list was closed without a choice.</summary>
    public int SelectedLevel { get; private set; }

    public void Init(BonusGame type)
    {
        int max = BonusGameMaxLevel(type);
        int unlocked = User.Instance.BonusGameLevel(type);
        for (int level = 1; level <= max; level++)
        {
            SceneObject ticket = buttonTemplate.Object.Clone(content.Object);
            ticket.Active = true;
            ticket.Get<BonusGameLevelSelectButton>()!.Init(level, level <= unlocked, isNew: level == unlocked && !User.Instance.IsBonusGameComplete(type));
        }

        MessageManager.Instance.SetMessage(title, BonusGameController.TitleOf(type));
        for (int i = 0; i < icons.Count; i++)
        {
            icons[i].Active = (int)type == i + 1;
        }

        ScrollTo(unlocked, max);
    }

    public void OnPressButton(BonusGameLevelSelectButton button)
    {
        SelectedLevel = button.level;
        Hide();
    }

    private void ScrollTo(int level, int max)
    {
        float BottomOf(int stage) => (((stage - 1) / content.Columns) + 1) * (content.CellSize.Y + content.Spacing.Y);
        float window = content.Object.Parent!.Transform.Area.Size.Y;
        content.Transform.Area.AnchoredPosition = new Vector2(0, MathF.Max(0, MathF.Min(BottomOf(level) - (window / 2), BottomOf(max) - window)));
    }
}
