using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Slides to the edge of his crag while the world is tilted to the right, and falls off.</summary>
public sealed class Level85Goblin : SceneComponent
{
    private const float FallTime = 1;
    private const float CheerDelay = 1;

    /// <summary>The edge.</summary>
    public Transform targetPos = null!;
    public Transform fallTargetPos = null!;
    public SceneObject shadow = null!;
    public SceneObject goblin = null!;
    public SimpleAnimationController knightAnim = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject smokeParticle = null!;
    public GyroController gyroController = null!;
    public Sound hitSound = null!;

    /// <summary>The push that takes him to the edge: the tilt in g, added up over the frames.</summary>
    public float targetLen = 50;

    /// <summary>How far he leans at the edge, in degrees.</summary>
    public float targetRotZ = -15;

    private float currentAmount;
    private Vector3 startPos;
    private bool isAnimStarted;

    protected override void StartStep() => startPos = Transform.Position;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (level.disableInput || isAnimStarted)
        {
            return;
        }

        currentAmount = TiltPush.Gather(currentAmount, gyroController.Acceleration.X);
        TiltPush.Place(Transform, startPos, targetPos.Position, targetRotZ, currentAmount / targetLen);
        shadow.Transform.Position = Transform.Position;
        if (currentAmount >= targetLen)
        {
            level.SetInputState(false);
            isAnimStarted = true;
            StartRoutine(CoFall(level));
        }
    }

    private IEnumerator CoFall(Level level)
    {
        GameController game = GameController.Instance;
        SoundManager.Instance.PlaySE("Solved");
        shadow.Active = false;
        anim.PlayAnim("Fall", null);
        yield return game.CoTimeAction(FallTime, t => TiltPush.Place(Transform, targetPos.Position, fallTargetPos.Position, 0, t));

        game.SoundAndVibration(hitSound, Vibration.Mode.Nope);
        yield return null;
        smokeParticle.Transform.Position = fallTargetPos.Position;
        smokeParticle.Active = true;
        goblin.Active = false;

        yield return CheerDelay;
        knightAnim.PlayAnimSimple("Win");
        level.Complete();
    }
}
