/*
 * Frames the puzzle: it blends in the sum's background, then switches the controller on, and later
 * plays the outcome that the controller reports through Complete or Failed. Either outcome blends
 * the background back to its first colour.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The sphinx, who calls up her sum, laughs at a wrong answer and cannot bear the right one.</summary>
public sealed class Level112Sphinx : SceneComponent
{
    public SpriteRenderer puzzleBg = null!;

    /// <summary>The colour of the sum's background before it has appeared, and after.</summary>
    public Color bgColor;
    public Color targetColor;
    public Level112Controller controller = null!;
    public SceneObject faceLaugh = null!;
    public SimpleAnimationController sphinxAnim = null!;
    public SceneObject completeImage = null!;
    public Sound laughSound = null!;
    public Sound startSound = null!;

    private const int EndingMessage = 96;

    public void Failed() => StartRoutine(CoFailed());

    public void Complete() => StartRoutine(CoComplete());

    public void ShowLaugh(bool isShown) => faceLaugh.Active = isShown;

    protected override void StartStep() => StartRoutine(CoStart());

    private IEnumerator CoStart()
    {
        yield return 1f;
        puzzleBg.Object.Active = true;
        SoundManager.Instance.PlaySE(startSound);
        yield return CoBlend(bgColor, targetColor);
        // Comes after the blend, so the controller is switched on only when the background has its
        // full colour.
        controller.Object.Active = true;
    }

    /// <summary>
    /// The controller orders the reload 0.5 seconds after calling Failed, so it falls due about
    /// halfway through this one-second blend.
    /// </summary>
    private IEnumerator CoFailed()
    {
        SoundManager.Instance.PlaySE(laughSound);
        yield return CoBlend(targetColor, bgColor);
    }

    /// <summary>
    /// Takes about 3.5 seconds up to the closing message, 1 for the blend and 2.5 for the
    /// animation. The controller has switched input off beforehand.
    /// </summary>
    private IEnumerator CoComplete()
    {
        yield return CoBlend(targetColor, bgColor);
        puzzleBg.Object.Active = controller.Object.Active = false;
        SoundManager.Instance.PlaySE("Monster1");
        sphinxAnim.PlayAnimSimple("Mad");
        yield return 2.5f;
        completeImage.Active = true;
        GameController.Instance.level.CompleteDark(EndingMessage);
    }

    private IEnumerator CoBlend(Color from, Color to) => GameController.Instance.CoTimeAction(1, t => puzzleBg.Color = Color.Lerp(from, to, MathF.Min(t, 1)));
}
