/*
 * Plays the end of season 3 as one long routine and then lets the player leave or share. CoPlay
 * leads through the pages, the stork's timeline and the final picture, and CoTurn swaps one for
 * the next behind the fade. Only when CoPlay has ended does isFinished let the close button work.
 */
namespace Tamsel;

/// <summary>The end of the whole story: the credits page by page, a visit by the stork, and a last picture with everybody in it.</summary>
public sealed class StaffRollSeason3 : SceneComponent
{
    public List<SceneObject> pages = [];
    public Timeline storkScene = null!;
    public SceneObject finalCut = null!;
    public FadeCanvas fade = null!;
    public SocialShare socialShare = null!;
    public SceneObject reviewButton = null!;
    public SceneObject twitterButton = null!;

    /// <summary>They make room for the figures while a photograph is taken.</summary>
    public SceneObject finalPageButtons = null!;
    public SceneObject finalPageCharas = null!;

    private const float FadeTime = 1;
    private const float PageTime = 3;
    private const int MusicTrack = 24;

    private bool isFinished;

    public void OnPressCloseButton()
    {
        if (isFinished)
        {
            User.Instance.currentLevel = 0;
            GameManager.Instance.SwitchScene("Game");
        }
    }

    public void OnPressReviewButton() => GameManager.Instance.OpenAppStore();

    public void OnPressQuorvikButton() => GameManager.Instance.OpenOfficialSite();

    public void OnPressTwitterButton() => GameManager.Instance.OpenOfficialTwitter();

    public void OnPressShareButton() => StartRoutine(CoShare());

    protected override void StartStep()
    {
        reviewButton.Active = GameManager.Instance.appStore != "";
        twitterButton.Active = GameManager.Instance.officialTwitter != "";
        StartRoutine(CoPlay());
    }

    /// <summary>
    /// Needs at least one page, since the first is shown without a turn. Each later page takes
    /// about five seconds: one to darken, one to brighten and three to be read.
    /// </summary>
    private IEnumerator CoPlay()
    {
        pages[0].Active = true;
        yield return PageTime;
        for (int i = 1; i < pages.Count; i++)
        {
            yield return CoTurn(pages[i - 1], pages[i]);
            // The music begins with the second page, while the screen is still dark.
            if (i == 1)
            {
                SoundManager.Instance.PlayBGM(MusicTrack);
            }

            yield return fade.CoFadeIn(FadeTime);
            yield return PageTime;
        }

        yield return null;
        yield return CoTurn(pages[^1], storkScene.Object);
        SoundManager.Instance.StopBGM();
        // Not waited for, so the light returns while the loop below already watches the timeline.
        fade.FadeIn(FadeTime);
        while (!storkScene.IsOver)
        {
            yield return null;
        }

        yield return 1;
        yield return CoTurn(storkScene.Object, finalCut);
        yield return fade.CoFadeIn(FadeTime);
        SoundManager.Instance.PlaySE("FanfareSpecial");
        isFinished = true;
    }

    /// <summary>
    /// Swaps the two only once the screen is covered, and leaves it covered: the caller has to fade
    /// in afterwards.
    /// </summary>
    private IEnumerator CoTurn(SceneObject last, SceneObject next)
    {
        yield return fade.CoFadeOut(FadeTime);
        (last.Active, next.Active) = (false, true);
    }

    /// <summary>
    /// The buttons come back only after CoShare has run to its end, so they stay out of the
    /// picture.
    /// </summary>
    private IEnumerator CoShare()
    {
        (finalPageButtons.Active, finalPageCharas.Active) = (false, true);
        yield return socialShare.CoShare(1, SocialShare.Type.Season3Complete);
        (finalPageButtons.Active, finalPageCharas.Active) = (true, false);
    }
}
