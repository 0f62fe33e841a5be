namespace Tamsel;

/// <summary>Offers the hint for the hidden star of the level.</summary>
public sealed class StarHintConfirmPopup : HelpOffer
{
    public void Init() => Ask(MessageManager.Instance.GetMessage(68), Config.StarHintPrice);

    protected override void Record() => User.Instance.UseStarHint(GameController.Instance.level.data.stage);

    protected override void ShowHint() => UIManager.Instance.ShowStarHintPopup();
}
