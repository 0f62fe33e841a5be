using Quorvik.Module;
using Quorvik.UI;

namespace Tamsel;

/// <summary>The runner of a number run. A swipe across the course or an arrow key takes him to the next lane, and a tap to the lane that was
/// tapped.
/// His object needs a <see cref="NoiseDead"/>.</summary>
public class MathGamePlayer : SceneComponent
{
    /// <summary>A finger that stays within so many units has tapped.</summary>
    private const float TapRadius = 0.6f;

    /// <summary>How far the picture follows a swipe that is not long enough yet, as a share of that swipe.</summary>
    private const float LeanShare = 0.3f;

    /// <summary>The share of its way that the picture makes up in each frame.</summary>
    private const float GlideShare = 0.25f;
    private const float TiltPerUnit = 7;
    private const float DeathTime = 1;

    /// <summary>His lane.</summary>
    public int Line;
    public int Power = 10;
    public AnimationNumber numPower = null!;

    /// <summary>The length of a swipe that changes the lane.</summary>
    public float moveDetectLen = 2;

    /// <summary>Where the effect of a taken item is shown.</summary>
    public SceneObject particlePosition = null!;

    /// <summary>Where bosses aim.</summary>
    public Transform attackPosition = null!;

    /// <summary>Whether one touch changes the lane only once.</summary>
    public bool IsMoveAndReset;

    /// <summary>A child at his own place that holds all that is seen of him. He is in a new lane at once, and this glides after him.</summary>
    public Transform? picture;

    private readonly ArrowKeys keys = new();

    private MathGameController controller = null!;
    private bool isTouching;
    private bool isTap;
    private Vector3 touchStartPos;
    private bool isDisactive;
    private bool isDead;

    private static Level Level => GameController.Instance.level;

    /// <summary>How far the finger has gone across the course since it came down or last changed the lane.</summary>
    private float Swipe => isTouching ? Vector3.Dot(Level.TouchPosition() - touchStartPos, controller.Across) : 0;

    public void Init(MathGameController controller)
    {
        this.controller = controller;
        SetLine(Line);
        numPower.SetNumber(Power, anim: false);
    }

    public void SetLine(int line)
    {
        Line = line;
        float lane = controller.linePosY[line];
        Transform.Position = controller.IsVerticalScroll ? Transform.Position with { X = lane } : Transform.Position with { Y = lane };
    }

    /// <summary>Returns whether he runs on: he does not when he is dead or has found the star.</summary>
    public bool SetPower(int power)
    {
        if (isDead)
        {
            return false;
        }

        Power = Math.Max(power, 0);
        numPower.SetNumber(Power, anim: true);
        if (Level.IsStarMode && Power == controller.StarNum)
        {
            controller.GetStar();
            return false;
        }

        if (Power == 0)
        {
            Dead();
        }

        return !isDead;
    }

    /// <summary>Called by an enemy who reaches him. True means that the enemy is beaten even if the runner is too.</summary>
    public virtual bool Attacked() => false;

    /// <summary>Called at a goal without a boss.</summary>
    public virtual void Complete()
    {
    }

    public void Dead() => StartRoutine(CoDead());

    public void HideText() => numPower.Object.Active = false;

    /// <summary>Shows the <see cref="Sweat"/> below him for a second, if he has one.</summary>
    public void ShowSweat() => Object.GetBelow<Sweat>(hiddenToo: true)?.Show(1);

    /// <summary>Ends the steering.</summary>
    public void SetDisactive() => (isDisactive, isTouching) = (true, false);

    /// <summary>Hides his number and lets him dissolve on a straight way to the target.</summary>
    public IEnumerator CoLeave(Transform target, float time)
    {
        HideText();
        Get<NoiseDead>()!.Dead(time, 0, isSetInactive: false);
        return CoMove(Transform, target, time);
    }

    /// <summary>Brings a boss or an enemy straight to <see cref="attackPosition"/>, also while the runner changes his lane.</summary>
    public IEnumerator CoChargedBy(Transform attacker, float time) => CoMove(attacker, attackPosition, time);

    protected override void FrameStep()
    {
        if (!isDisactive)
        {
            Steer();
        }

        if (picture is not null)
        {
            Vector3 missing = (controller.Across * Swipe * LeanShare) - picture.LocalPosition;
            picture.LocalPosition += missing * GlideShare;
            picture.LocalAngles = new Vector3(0, 0, (missing.X - missing.Y) * MathF.Sign(controller.scrollSpeed) * TiltPerUnit);
        }
    }

    private static IEnumerator CoMove(Transform thing, Transform target, float time)
    {
        Vector3 from = thing.Position;
        return GameController.Instance.CoTimeAction(time, t => thing.Position = Vector3.Lerp(from, target.Position, MathF.Min(t, 1)));
    }

    private void Steer()
    {
        if (keys.Read() is { } step)
        {
            ChangeLane(Line + (int)Vector3.Dot(new Vector3(step.X, step.Y, 0), controller.Across));
        }

        InputManager input = InputManager.Instance;
        Vector3 finger = Level.TouchPosition();
        if (Level.disableInput)
        {
            isTouching = false;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            (isTouching, isTap, touchStartPos) = (true, true, finger);
        }

        if (!isTouching)
        {
            return;
        }

        isTap &= Vector3.Distance(finger, touchStartPos) < TapRadius;
        if (MathF.Abs(Swipe) >= moveDetectLen)
        {
            bool hasMoved = ChangeLane(Line + MathF.Sign(Swipe));
            (isTouching, isTap, touchStartPos) = (!(hasMoved && IsMoveAndReset), false, finger);
        }

        if (input.State == InputManager.TouchState.Up)
        {
            isTouching = false;
            if (isTap)
            {
                ChangeLane(LaneNearest(finger));
            }
        }
    }

    private int LaneNearest(Vector3 point) =>
        controller.linePosY.Index().MinBy(lane => MathF.Abs(lane.Item - Vector3.Dot(point, controller.Across))).Index;

    private bool ChangeLane(int line)
    {
        if (line == Line || line < 0 || line >= controller.linePosY.Count)
        {
            return false;
        }

        Vector3 from = Transform.Position;
        SetLine(line);
        picture?.Position += from - Transform.Position;
        GameController.Instance.SoundAndVibration(controller.moveSound, Vibration.Mode.Peek);
        return true;
    }

    private IEnumerator CoDead()
    {
        isDead = controller.IsFinished = true;
        SetDisactive();
        Level.Announce("Dead");
        Get<NoiseDead>()!.Dead(DeathTime, 0, isSetInactive: false);
        yield return DeathTime / 2;
        HideText();
        yield return DeathTime / 2;
        Level.FailAndReloadLevel();
    }
}
