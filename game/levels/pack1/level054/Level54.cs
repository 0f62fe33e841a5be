/*
 * SetState moves the story on: it stores the new state and runs that state's coroutine.
 * Level54Knight asks for the next state when the mirror has worked, and Level54Knight2 asks for
 * state 3. Input is locked before each story starts; the first two unlock it again, while the
 * third runs through to the end of the level. State changes before the fade begins, so figures
 * that read it already act on the new one while the screen darkens.
 */
namespace Tamsel;

/// <summary>The mirror cures the King (state 1) and frightens Dalua (2), who gets away with Charlotte (3).</summary>
public sealed class Level54 : Level
{
    private const float FadeSeconds = 0.5f;
    private const float LaughDelaySeconds = 0.2f;
    private const int ChaseTrack = 5;
    private const int Headline = 82;

    public FadeCanvas fade = null!;
    public Level54Knight knight = null!;
    public Level54Princess princess = null!;
    public SceneObject king = null!;
    public SceneObject kingPig = null!;

    /// <summary>The King as the glass behind the pig shows him.</summary>
    public SceneObject kingPigMirror = null!;
    public SceneObject dalua = null!;
    public SceneObject minister = null!;
    public SimpleAnimationController kingAnim = null!;
    public Transform state1KnightPos = null!;
    public Transform state1MinisterPos = null!;
    public SlidingUnit container = null!;
    public float state1ContainerX;

    /// <summary>The hall of states 0 and 1, and that of state 2.</summary>
    public SceneObject gameLevel = null!;
    public SceneObject completeLevel = null!;

    /// <summary>The closing timeline, and the picture that follows it.</summary>
    public SceneObject completeAnim = null!;
    public SceneObject completeCanvas = null!;

    public int State { get; private set; }

    public void SetState(int id)
    {
        GameController.Instance.VibrationNope();
        State = id;
        // An id other than 1, 2 or 3 has no story, so only the state and the vibration take effect
        // and the input is left as it was.
        if (id switch { 1 => CoState1(), 2 => CoState2(), 3 => CoState3(), _ => null } is { } story)
        {
            SetInputState(false);
            StartRoutine(story);
        }
    }

    private IEnumerator CoState1()
    {
        PlaySound("Solved");
        fade.FadeOut(FadeSeconds);
        yield return FadeSeconds;

        // The wait above lets the fade finish, so the swaps and jumps from here on happen out of
        // sight.
        king.Active = dalua.Active = true;
        knight.SetPosition(state1KnightPos.Position);
        minister.Transform.Position = state1MinisterPos.Position;
        kingPig.Active = kingPigMirror.Active = false;
        princess.SetState1();
        // Only x is replaced; the container keeps its own y and z.
        container.SetAdjustedPosition(container.Transform.Position with { X = state1ContainerX });
        yield return FadeSeconds;

        fade.FadeIn(FadeSeconds);
        yield return FadeSeconds;

        // Three waits of 0.5 seconds lie before this, so the King reacts about 1.5 seconds after
        // the mirror worked, with the picture fully back.
        PlaySound("Solved2");
        kingAnim.PlayAnim("Surprise", kingAnim.PlayDefault);
        // Input returns without waiting for the surprise to end.
        SetInputState(true);
    }

    private IEnumerator CoState2()
    {
        PlaySound("Monster2");
        fade.FadeOut(FadeSeconds);
        yield return FadeSeconds;

        (gameLevel.Active, completeLevel.Active) = (false, true);
        SoundManager.Instance.StopBGM();
        fade.FadeIn(FadeSeconds);
        yield return FadeSeconds;

        SoundManager.Instance.PlayBGM(ChaseTrack);
        // Unlocked before the short wait, so the player can already drag when the laugh is heard.
        SetInputState(true);
        yield return LaughDelaySeconds;

        PlaySound("Dalua");
    }

    private IEnumerator CoState3()
    {
        (completeLevel.Active, completeAnim.Active) = (false, true);
        yield return null;

        // Resumes only when the timeline has played out, so the closing picture cannot replace it
        // early.
        yield return GameController.Instance.CoPlayDirector(completeAnim.Get<Timeline>()!, null);
        (completeAnim.Active, completeCanvas.Active) = (false, true);
        CompleteDark(Headline);
    }
}
