using System.Globalization;

namespace Tamsel;

/// <summary>The ticket for one stage in the list of a bonus game.</summary>
public sealed class BonusGameLevelSelectButton : SceneComponent
{
    public Button button = null!;
    public Label text = null!;
    public Sprite newTicket = null!;
    public Sprite lockedTicket = null!;

    /// <summary>Lies over a locked ticket and answers for it.</summary>
    public SceneObject seal = null!;
    public Color lockedColor;

    public int level { get; private set; }

    /// <param name="level">The stage.</param>
    /// <param name="isUnlocked">Whether the player has reached it.</param>
    /// <param name="isNew">Whether it is the one that he has not solved yet.</param>
    public void Init(int level, bool isUnlocked, bool isNew)
    {
        this.level = level;
        text.Text = level.ToString(CultureInfo.InvariantCulture);
        text.Color = isUnlocked ? text.Color : lockedColor;
        (button.Interactable, seal.Active) = (isUnlocked, !isUnlocked);
        Image ticket = Get<Image>()!;
        ticket.Sprite = isNew ? newTicket : isUnlocked ? ticket.Sprite : lockedTicket;
    }

    public void OnPressButton() => Object.GetAbove<BonusGameLevelSelectPopup>()!.OnPressButton(this);
}
