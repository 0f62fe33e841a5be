using Quorvik.Module;

namespace Tamsel;

/// <summary>Somebody who turns over with the room of a <see cref="FlipGameController"/>. His figure walks, falls and stands by itself.</summary>
public class FlipGameUnit : SceneComponent
{
    private const float VanishTime = 1;
    private const float ViewTime = 0.5f;

    /// <summary>From this speed on he is seen to fall; a drop from the hand is slower.</summary>
    private const float FallSpeed = 5.5f;

    private Body rb = null!;
    private string motion = "Default";

    /// <summary>Whether he is upside down.</summary>
    public bool IsFlip { get; private set; }

    public FlipGameController controller { get; private set; } = null!;

    public bool IsGoaled { get; private set; }

    /// <summary>Whether he is beaten, or on his way through a door.</summary>
    public bool IsFinished { get; private set; }

    internal bool IsBeaten { get; private set; }

    internal bool IsFalling => player?.IsGround() == false || MathF.Abs(rb.Velocity.Y) > FallSpeed;

    /// <summary>Null for a thing that cannot be dragged.</summary>
    internal PhysicalDragUnit? player { get; private set; }

    protected SimpleAnimationController? anim { get; private set; }

    private static Level Level => GameController.Instance.level;

    public void Init(FlipGameController controller) => this.controller = controller;

    public void Flip(bool isFlip)
    {
        IsFlip = isFlip;
        Transform.LocalAngles = Transform.LocalAngles with { X = isFlip ? 180 : 0 };
        (rb.Gravity, rb.Velocity) = (isFlip ? -1 : 1, Vector2.Zero);
    }

    public void Dead()
    {
        if (!IsFinished)
        {
            StartRoutine(CoDead());
        }
    }

    public void Goal()
    {
        if (!IsFinished)
        {
            StartRoutine(CoGoal());
        }
    }

    /// <summary>Called on the last one who leaves. The view goes to his door, so the banner is fixed to the screen.</summary>
    public virtual void Complete()
    {
        player?.touchScrollController?.ScrollTo(Transform.Position, ViewTime);
        Level.EndAfter("Solved", Level.CompleteWithUIVictory);
    }

    /// <summary>The hero to whom a collider belongs, if he is on that side of the room and still plays.</summary>
    internal static FlipGameUnit? On(bool isFlip, Collider other) =>
        other.Object.Tag == "Player" && other.Get<FlipGameUnit>() is { IsFinished: false } unit && unit.IsFlip == isFlip ? unit : null;

    protected override void CreateStep() => (rb, player, anim) = (Get<Body>()!, Get<PhysicalDragUnit>(), Object.GetBelow<SimpleAnimationController>());

    protected override void FrameStep()
    {
        if (IsFinished || player is null)
        {
            return;
        }

        string now = player.IsDragging ? "Walk" : IsFalling ? "Fall" : "Default";
        if (now != motion)
        {
            if (motion == "Fall")
            {
                Level.PlaySound("Landing");
            }

            motion = now;
            anim?.PlayAnimSimple(now, isHandleInputState: false);
        }
    }

    private IEnumerator CoDead()
    {
        Level.SetInputState(false);
        IsBeaten = true;
        Vanish("Surprise");
        yield return VanishTime;
        if (!Level.IsFinished)
        {
            Level.FailAndReloadLevel();
        }
    }

    private IEnumerator CoGoal()
    {
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        Vanish("Walk");
        yield return VanishTime;
        IsGoaled = true;
        if (!Level.IsFinished && controller.CheckComplete())
        {
            Complete();
        }
    }

    private void Vanish(string state)
    {
        IsFinished = true;
        player?.SetFinish();
        (rb.Type, rb.Simulated, rb.Velocity) = (BodyType.Kinematic, false, Vector2.Zero);
        anim?.PlayAnim(state, null);
        Get<NoiseDead>()!.Dead(VanishTime, 0, isSetInactive: false);
    }
}
