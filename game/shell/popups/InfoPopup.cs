using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;

namespace Tamsel;

/// <summary>Who has made the game, and where to find them.</summary>
public sealed class InfoPopup : Popup
{
    public SceneObject twitterButton = null!;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        twitterButton.Active = MessageManager.Instance.language == MessageManager.Language.ja
            ? Config.IsShowTwitterButtonJp : Config.IsShowTwitterButtonEn;
    }

    public void OnPressCreditButton() => GameManager.Instance.SwitchScene("Credits");

    public void OnPressReviewButton() => GameManager.Instance.OpenAppStore();

    public void OnPressQuorvikButton() => GameManager.Instance.OpenOfficialSite();

    public void OnPressTwitterButton() => GameManager.Instance.OpenOfficialTwitter();

    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }
}
