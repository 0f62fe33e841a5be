/*
 * Show decides which link buttons are visible, then fits the window around them. The presses hand
 * over to GameManager, and closing destroys the popup.
 */
using Quorvik.UI;

namespace Tamsel;

/// <summary>Who has made the game, and where to find them. What has no address is left out.</summary>
public sealed class InfoPopup : Popup
{
    public SceneObject reviewButton = null!;
    public SceneObject siteButton = null!;
    public SceneObject twitterButton = null!;

    /// <summary>The window is as large as its buttons need.</summary>
    public Transform window = null!;
    public VerticalLayout buttons = null!;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        GameManager links = GameManager.Instance;
        reviewButton.Active = links.appStore != "";
        siteButton.Active = links.officialSite != "";
        // Needs both an address and the switch for the language: with ja the Jp one counts, with
        // any other language the En one.
        twitterButton.Active = links.officialTwitter != ""
            && (MessageManager.Instance.language == MessageManager.Language.ja ? Config.IsShowTwitterButtonJp : Config.IsShowTwitterButtonEn);
        // Arranged only after the buttons are switched on or off, because the window takes its
        // size from this layout next.
        buttons.Arrange();
        window.Area.SizeDelta = buttons.Transform.Area.Size;
    }

    public void OnPressCreditButton()
    {
        // Set before the scene changes, so that the value is there when the credits start.
        Credit.IsSeason1Ending = false;
        GameManager.Instance.SwitchScene("Credits");
    }

    public void OnPressReviewButton() => GameManager.Instance.OpenAppStore();

    public void OnPressQuorvikButton() => GameManager.Instance.OpenOfficialSite();

    public void OnPressTwitterButton() => GameManager.Instance.OpenOfficialTwitter();

    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }
}
