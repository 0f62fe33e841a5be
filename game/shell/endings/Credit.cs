using static Tamsel.Common;

namespace Tamsel;

/// <summary>Shows who has made the game, slide by slide. At the end of season 1 it also thanks the player.</summary>
public sealed class Credit : SceneComponent
{
    /// <summary>Darkens the little stage.</summary>
    public CanvasGroup fade = null!;
    public CreditCard card = null!;
    public List<SceneObject> sceneImages = [];
    public SceneObject logo = null!;
    public SceneObject closeButton = null!;

    /// <summary>It comes at the end, and from then on a tap leads on.</summary>
    public SceneObject tapSign = null!;

    private const float FadeTime = 1;
    private const float RiseTime = 3.5f;

    /// <summary>A slide begins half a unit too low.</summary>
    private const float Rise = 0.5f * Canvas.PixelsPerUnit;
    private const int MusicTrack = 2;

    private int watchingTime;

    /// <summary>Whether the player comes from the last stage of season 1, and not from the menu.</summary>
    public static bool IsSeason1Ending { get => World.Current.Own<Occasion>().IsEnding; set => World.Current.Own<Occasion>().IsEnding = value; }

    public void Close()
    {
        StageMap.ForceShowInfoPopup = !IsSeason1Ending;
        User.Instance.currentLevel = 0;
        GameManager.Instance.SwitchScene("Game");
    }

    public void OnPressLogo() => GameManager.Instance.OpenOfficialSite();

    protected override void StartStep()
    {
        if (IsSeason1Ending)
        {
            watchingTime = GetFlag(PLAYERPREF_COMPLETE_ALL_LEVELS, 0);
            SetFlag(PLAYERPREF_COMPLETE_ALL_LEVELS, watchingTime + 1);
        }
        else
        {
            sceneImages.RemoveAt(sceneImages.Count - 1);
        }

        closeButton.Active = !IsSeason1Ending || watchingTime > 0; // the first time he sees it to the end
        SoundManager.Instance.StopAllSE();
        SoundManager.Instance.PlayBGM(MusicTrack);
        StartRoutine(CoPlay());
    }

    protected override void FrameStep()
    {
        if (tapSign.Active && InputManager.Instance.State == InputManager.TouchState.Down)
        {
            Close();
        }
    }

    private IEnumerator CoPlay()
    {
        for (int i = 0; i < sceneImages.Count; i++)
        {
            Show(i);
            Transform slide = sceneImages[i].Transform;
            Vector3 place = slide.LocalPosition;
            slide.LocalPosition = place - new Vector3(0, Rise, 0);
            yield return CoOver(FadeTime, done => Darken(1 - done));
            yield return CoOver(RiseTime, done => slide.LocalPosition = place - new Vector3(0, Rise * (1 - done), 0));
            logo.Active = i == sceneImages.Count - 1;
            yield return CoOver(FadeTime, Darken);
        }

        tapSign.Active = true;
        if (IsSeason1Ending && watchingTime == 0)
        {
            ReviewManager.Instance?.RequestReview();
        }
    }

    private static IEnumerator CoOver(float time, Action<float> step)
    {
        for (float t = 0; t < time;)
        {
            t += World.Current.FrameTime;
            step(MathF.Min(t / time, 1));
            yield return null;
        }
    }

    private void Show(int slide)
    {
        bool isThanks = IsSeason1Ending && slide == sceneImages.Count - 1;
        card.Show((int)(isThanks ? MessageId.ThanksMessage2 : MessageId.Credits + slide));
        for (int i = 0; i < sceneImages.Count; i++)
        {
            sceneImages[i].Active = i == slide;
        }
    }

    /// <summary>The words come and go with the light.</summary>
    private void Darken(float alpha) => (fade.Alpha, card.Get<CanvasGroup>()!.Alpha) = (alpha, 1 - alpha);

    private sealed class Occasion
    {
        public bool IsEnding { get; set; }
    }
}
