/*
 * Runs the three steps of the basement, each started by Level172AbelBasement according to its
 * pose. Abel dropped on his target calls DropToCrying, a touch on the sad pair calls
 * CarryPrincess, and the carried pair dropped on its target calls RushIn. Each step hides the
 * objects of one pose and shows those of the next, and the last one completes the level.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The room under the throne: Abel finds Charlotte, picks her up, and runs into her ancestors.</summary>
public sealed class Level172Basement : SceneComponent
{
    /// <summary>
    /// Level172Controller starts the same number when it brings the basement up.
    /// </summary>
    public const int Music = 16;

    public SceneObject princessCrying = null!;
    public SceneObject princessSurprise = null!;
    public SceneObject AbelAndPrincessSad = null!;
    public Level172AbelBasement AbelAndPrincess = null!;
    public Level172AbelBasement Abel = null!;
    public Transform abelPos = null!;
    public Sound surpriseSound = null!;
    public Sound rushInSound = null!;
    public Transform stairsPos = null!;
    public SceneObject kings = null!;
    public FadeCanvas fade = null!;
    public SceneObject sweat = null!;

    private Level level => Abel.level;

    public void DropToCrying() => StartRoutine(CoDropToCrying());

    /// <summary>
    /// Called from StartDrag of the sad pair, which has cancelled its own drag first because this
    /// pose is about to vanish.
    /// </summary>
    public void CarryPrincess()
    {
        (AbelAndPrincessSad.Active, AbelAndPrincess.Object.Active) = (false, true);
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
    }

    public void RushIn() => StartRoutine(CoRushIn());

    protected override void StartStep() => SoundManager.Instance.PlayBGM(Music);

    private IEnumerator CoDropToCrying()
    {
        level.SetInputState(false);
        // He may be released anywhere that touches the target, so he is moved to the fixed spot
        // that goes with the surprised pose.
        Abel.Transform.Position = abelPos.Position;
        (princessCrying.Active, princessSurprise.Active) = (false, true);
        GameController.Instance.SoundAndVibration(surpriseSound, Vibration.Mode.Pop);
        yield return 0.4f;
        SoundManager.Instance.PlaySE("Help");
        Abel.Object.Active = princessSurprise.Active = false;
        AbelAndPrincessSad.Active = true;
        // Input returns because the player must now touch the pair to go on.
        level.SetInputState(true);
    }

    private IEnumerator CoRushIn()
    {
        SoundManager.Instance.StopBGM();
        // Stays off to the end, since this step finishes the level.
        level.SetInputState(false);
        GameController.Instance.SoundAndVibration(rushInSound, Vibration.Mode.Pop);
        (AbelAndPrincess.Transform.Position, AbelAndPrincess.Transform.Angles) = (stairsPos.Position, Vector3.Zero);
        sweat.Active = true;
        // The pair gives way to the kings only after the fade-out has ended.
        yield return fade.CoFadeOut(1);
        (AbelAndPrincess.Object.Active, kings.Active) = (false, true);
        SoundManager.Instance.PlaySE("Shock");
        yield return 0.2f;
        level.CompleteWithDarkSound();
        yield return fade.CoFadeIn(0.5f);
    }
}
