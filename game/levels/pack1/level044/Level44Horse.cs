/*
 * Turns an arrow hit into the level's ending. OnArrowHit locks shooting and input, then CoAnim
 * runs the neigh, the gallop and the fade to black in turn and hands over to Level44Controller for
 * the cut-scene. A hit while input is disabled starts none of this.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The far horse. An arrow makes it bolt home, while the scene plays "Bolt".</summary>
public sealed class Level44Horse : ArrowTarget
{
    public BowController bowController = null!;

    /// <summary>It runs to the first of these.</summary>
    public List<Transform> targetsToRun = [];
    public Sound whinneySound = null!;
    public Level44Controller level44Controller = null!;
    public FadeCanvas fade = null!;

    private const float RearSeconds = 1;
    private const float RunSeconds = 1;
    private const float FadeOutSeconds = 0.5f;
    private const float DarkSeconds = 0.2f;
    private const float FadeInSeconds = 1;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        Level level = GameController.Instance.level;
        if (!level.disableInput) // an earlier arrow or the star may have ended the level
        {
            bowController.DisableShoot = true;
            level.SetInputState(false);
            level.Announce("Bolt");
            StartRoutine(CoAnim());
        }
    }

    private IEnumerator CoAnim()
    {
        GameController game = GameController.Instance;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE(whinneySound);
        yield return RearSeconds;

        Get<SimpleAnimationController>()!.PlayAnimSimple("Run", isHandleInputState: false);
        Transform runner = Object.Parent!.Transform;
        Vector3 from = runner.Position;
        // Scheduled before the run, since the next yield blocks until it ends: the fade starts at
        // 1 - 0.5 = 0.5 s and is dark just as the horse arrives.
        game.DelayedAction(() => fade.FadeOut(FadeOutSeconds), RunSeconds - FadeOutSeconds);
        yield return game.CoTimeAction(RunSeconds, share => runner.Position = Vector3.Lerp(from, targetsToRun[0].Position, MathF.Min(share, 1)));
        yield return DarkSeconds;

        fade.FadeIn(FadeInSeconds);
        // The fade-in is not awaited, so the cut-scene already plays while the picture brightens.
        level44Controller.StartCompleteAnim();
    }
}
