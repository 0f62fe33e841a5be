using Platform.Sounds;

namespace Tamsel;

/// <summary>The way from the sphinx's court to her board and back, and her end.</summary>
public sealed class Level117Sequence : SceneComponent
{
    public SceneObject sphinxRoom = null!;
    public SceneObject quiz = null!;

    /// <summary>The closing picture.</summary>
    public SceneObject completeImage = null!;

    public FadeCanvas fade = null!;
    public Sound openSound = null!;
    public Sound closeSound = null!;
    public Level117Sphinx sphinx = null!;

    /// <summary>Shown when the guards fall.</summary>
    public List<SceneObject> deadParticles = [];

    /// <summary>The guards.</summary>
    public List<SimpleAnimationController> anubis = [];

    /// <summary>Hidden when the guards fall.</summary>
    public List<SceneObject> shadows = [];

    private const int EndingMessage = 97;

    private bool isSuccess;

    private static Level level => GameController.Instance.level;

    public void ShowQuiz() => StartRoutine(CoShowQuiz());

    /// <summary>The back key leads into the court again. The question and the right answers so far are kept.</summary>
    public void LeaveQuiz()
    {
        if (!level.disableInput)
        {
            StartRoutine(CoLeaveQuiz());
        }
    }

    public void Complete()
    {
        isSuccess = true;
        StartRoutine(CoHideQuiz());
    }

    public void Failed() => StartRoutine(CoHideQuiz());

    private IEnumerator CoShowQuiz()
    {
        level.SetInputState(false);
        yield return 0.5f;
        SoundManager.Instance.PlaySE(openSound);
        yield return CoSwap(sphinxRoom, quiz, 0.5f);
        level.SetInputState(true);
    }

    private IEnumerator CoLeaveQuiz()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE(closeSound);
        yield return CoSwap(quiz, sphinxRoom, 0.5f);
        sphinx.AwaitTap();
        level.SetInputState(true);
    }

    private IEnumerator CoHideQuiz()
    {
        level.SetInputState(false);
        if (!isSuccess)
        {
            yield return 0.5f;
            SoundManager.Instance.PlaySE(closeSound);
            yield return CoSwap(quiz, sphinxRoom, 0.5f);
            sphinx.Laugh();
            level.Announce("LaughedAt");
            level.FailAndReloadLevel();
            yield break;
        }

        SoundManager.Instance.PlaySE(openSound);
        yield return CoSwap(quiz, sphinxRoom, 0.5f, () =>
        {
            sphinx.Surprise();
            SoundManager.Instance.StopBGM();
        });

        level.PlaySound("Monster2");
        sphinx.Dead();
        yield return 1f;
        anubis.ForEach(guard => guard.PlayAnimSimple("Dead", isHandleInputState: false));
        deadParticles.ForEach(dust => dust.Active = true);
        shadows.ForEach(shadow => shadow.Active = false);
        yield return 3f;
        yield return CoSwap(sphinxRoom, completeImage, 1);
        level.CompleteSpecial(EndingMessage);
    }

    /// <summary>Fades from one picture to another; each of the two fades takes so many seconds.</summary>
    private IEnumerator CoSwap(SceneObject from, SceneObject to, float time, Action? inTheDark = null)
    {
        yield return fade.CoFadeOut(time);
        yield return null;
        (from.Active, to.Active) = (false, true);
        inTheDark?.Invoke();
        yield return fade.CoFadeIn(time);
    }
}
