/*
 * Offers the buttons that follow the end of season 2: review, site, sharing and the way to the
 * map. CreateStep decides once which of them appear, and the press methods pass the work on to
 * GameManager and SocialShare.
 */
namespace Tamsel;

/// <summary>The last page of season 2. From here the player goes back to the map, where new stars wait for him.</summary>
public sealed class EndRollFinalPage : SceneComponent
{
    public SceneObject buttonTwitter = null!;
    public SceneObject reviewButton = null!;
    public SocialShare socialShare = null!;

    /// <summary>Where the review button is when it is alone.</summary>
    private const float AloneY = -50;

    public void OnPressReviewButton() => GameManager.Instance.OpenAppStore();

    public void OnPressQuorvikButton() => GameManager.Instance.OpenOfficialSite();

    public void OnPressTwitterButton() => GameManager.Instance.OpenOfficialTwitter();

    public void OnPressShareButton() => socialShare.Share(1, SocialShare.Type.Season2Complete);

    public void OnPressMapButton()
    {
        if (Config.IsShowStarAfterSeason2Complete)
        {
            User.Instance.NumLaunchSeason2End = 1;
        }

        // Set before the switch, because SwitchScene starts preparing the next scene at once.
        User.Instance.currentLevel = 0;
        GameManager.Instance.SwitchScene("Game");
    }

    protected override void CreateStep()
    {
        bool isShown = MessageManager.Instance.language == MessageManager.Language.ja ? Config.IsShowTwitterButtonJp : Config.IsShowTwitterButtonEn;
        reviewButton.Active = GameManager.Instance.appStore != "";
        // Any one of the three reasons is enough: with an empty officialTwitter the button goes
        // even if the language's flag is on. The review button then moves to height -50 and keeps
        // its X.
        if (Config.IsHideEndrollTwitterButton || !isShown || GameManager.Instance.officialTwitter == "")
        {
            buttonTwitter.Active = false;
            reviewButton.Transform.Area.AnchoredPosition = reviewButton.Transform.Area.AnchoredPosition with { Y = AloneY };
        }
    }
}
