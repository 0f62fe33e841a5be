/*
 * Runs the quiz from the tap on the desk to the open door or the trap, as coroutines that swap the
 * view through CoFade. ShowQuiz brings the quiz up, PutQuizDown takes it away so that it can be
 * opened again, and a key ends it through Complete or Failed. CoFade leaves input switched off, so
 * a caller that lets play go on must switch it on afterwards.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The border: its quiz opens the door, or the trap under the mage. It announces (<see cref="PuzzleShow"/>) "Trap" and the ending
/// "Solved".</summary>
public sealed class Level110Controller : SceneComponent
{
    public Canvas quiz = null!;
    public CanvasGroup fade = null!;
    public Sound openSound = null!;
    public Sound closeSound = null!;
    public SimpleAnimationController doorAnim = null!;
    public SceneObject mage = null!;

    /// <summary>The leaves of the trap, each with its hinge as its place.</summary>
    public List<SceneObject> trapGate = [];
    public Sound trapSound = null!;
    public Sound fallingSound = null!;
    public SceneObject mageShadow = null!;
    public SceneObject standParticle = null!;
    public Level110Stand stand = null!;

    private const float FadeTime = 0.5f;
    private const float FallDepth = 6;

    private bool isShowQuiz;
    private bool isSuccess;

    private static Level level => GameController.Instance.level;

    public void ShowQuiz()
    {
        if (!isShowQuiz)
        {
            isShowQuiz = true;
            StartRoutine(CoShowQuiz());
        }
    }

    /// <summary>The back key puts the quiz down unanswered. Its question stays the same.</summary>
    public void PutQuizDown()
    {
        // Input is off during a fade and once a key is pressed, so the back key can't cut into
        // either.
        if (!level.disableInput)
        {
            StartRoutine(CoPutQuizDown());
        }
    }

    public void Complete()
    {
        // Must be set before the routine starts, which reads it at once to choose the sound.
        isSuccess = true;
        StartRoutine(CoHideQuiz());
    }

    public void Failed() => StartRoutine(CoHideQuiz());

    protected override void StartStep() => quiz.Camera = World.Camera;

    /// <summary>
    /// Caps the share at 1: a step of 1.04 would otherwise turn the leaves beyond 180 degrees or
    /// push the fade's alpha below 0.
    /// </summary>
    private static IEnumerator CoOver(float time, Action<float> step) => GameController.Instance.CoTimeAction(time, t => step(MathF.Min(t, 1)));

    private IEnumerator CoShowQuiz()
    {
        yield return CoFade(openSound, toQuiz: true);
        standParticle.Active = false;
        level.SetInputState(true);
    }

    /// <summary>
    /// The desk made itself inactive when tapped, so it is woken here together with the cleared
    /// isShowQuiz; without both, the quiz could not be opened again.
    /// </summary>
    private IEnumerator CoPutQuizDown()
    {
        yield return CoFade(closeSound, toQuiz: false);
        (isShowQuiz, stand.IsInactive, standParticle.Active) = (false, false, true);
        level.SetInputState(true);
    }

    private IEnumerator CoHideQuiz()
    {
        yield return CoFade(isSuccess ? openSound : closeSound, toQuiz: false);
        if (isSuccess)
        {
            doorAnim.PlayAnim("Open", () => level.CompleteAfter("Solved"));
            yield break;
        }

        SoundManager.Instance.PlaySE(trapSound);
        level.Announce("Trap");
        yield return CoOver(0.5f, t => trapGate.ForEach(leaf => leaf.Transform.LocalAngles = new Vector3(0, 180 * t, 0)));
        mageShadow.Active = false;
        SoundManager.Instance.PlaySE(fallingSound);
        // Taken once before the fall, as each step is measured from it: at half the time the mage
        // is 3 below the start, at the end 6.
        Vector3 start = mage.Transform.Position;
        yield return CoOver(0.3f, t => mage.Transform.Position = start - new Vector3(0, FallDepth * t, 0));
        yield return null;
        level.FailAndReloadLevel();
    }

    private IEnumerator CoFade(Sound sound, bool toQuiz)
    {
        SoundManager.Instance.PlaySE(sound);
        level.SetInputState(false);
        fade.Object.Active = true;
        yield return CoOver(FadeTime, t => fade.Alpha = t);
        yield return null;
        // The quiz is switched between the two halves of the fade, when its alpha has risen fully,
        // so the change is covered.
        quiz.Object.Active = toQuiz;
        yield return CoOver(FadeTime, t => fade.Alpha = 1 - t);
        fade.Object.Active = false;
    }
}
