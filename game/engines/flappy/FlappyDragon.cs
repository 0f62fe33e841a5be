using Platform.Sounds;
using Quorvik.UI;

namespace Tamsel;

/// <summary>The dragon of a flight. Each tap makes him flap upwards; otherwise he sinks. His object has the tag "Player", a kinematic
/// <see cref="Body"/>, a trigger and a <see cref="NoiseDead"/>.</summary>
public sealed class FlappyDragon : SceneComponent
{
    /// <summary>The share of the way to his place before the camera that he makes up in each frame.</summary>
    private const float FollowShare = 0.1f;
    private const float DeathTime = 1;

    /// <summary>The vertical speed that he loses in a second. All vertical speeds are units a frame.</summary>
    public float gravity;

    /// <summary>The vertical speed that a tap adds.</summary>
    public float flapLen;
    public Vector2 vyRange;
    public FlappyDragonController controller = null!;

    /// <summary>How far he flies to the left in one frame at most.</summary>
    public float maxSpeed = 2;

    /// <summary>How far right of the scroll target his place is.</summary>
    public float targetOffset = 3;
    public int Power;
    public AnimationNumber powerText = null!;
    public SceneObject powerupParticleTemplate = null!;
    public Sound flapSound = null!;

    /// <summary>The rider: riding, fighting, beaten.</summary>
    public List<SceneObject> kingImages = [];

    /// <summary>The dragon himself: fresh, and after a hard battle.</summary>
    public List<SceneObject> dragonKingImages = [];

    private float vy;
    private Vector3 pos;
    private Body rb = null!;

    /// <summary>Whether he has stopped: he is beaten, or has reached the goal.</summary>
    public bool IsDead { get; private set; }

    private bool IsStopped => IsDead || Level.disableInput;

    private static Level Level => GameController.Instance.level;

    public void SetKingImage(int index) => ShowOnly(kingImages, index);

    public void SetDragonKingImage(int index) => ShowOnly(dragonKingImages, index);

    public void AddPower(int val)
    {
        Power += val;
        powerText.SetNumber(Power, anim: true);
        powerupParticleTemplate.Clone(Object).Active = true;
        Level.PlaySEInList("Powerup");
    }

    /// <param name="isInstance">Whether the level fails at once, and not when he has dissolved.</param>
    public void Dead(bool isInstance)
    {
        SetKingImage(2);
        SetDeadState();
        if (isInstance)
        {
            Level.FailAndReloadLevel();
            return;
        }

        HideWithNoiseDead(DeathTime, 0);
        GameController.Instance.DelayedAction(Level.FailAndReloadLevel, DeathTime);
    }

    public void SetDeadState()
    {
        rb.Velocity = default;
        rb.Type = BodyType.Kinematic;
        IsDead = true;
    }

    public void HideWithNoiseDead(float time, float delay)
    {
        powerText.Object.Active = false;
        Get<NoiseDead>()!.Dead(time, delay, isSetInactive: false);
    }

    protected override void StartStep()
    {
        rb = Get<Body>()!;
        pos = Transform.Position;
        powerText.SetNumber(Power, anim: false);
        SetKingImage(0);
    }

    protected override void FrameStep()
    {
        if (IsStopped)
        {
            return;
        }

        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            vy += flapLen;
            SoundManager.Instance.PlaySE(flapSound);
        }
        else
        {
            vy -= gravity * World.FrameTime;
        }

        vy = Math.Clamp(vy, vyRange.X, vyRange.Y);
        float missing = controller.scrollTarget.LocalPosition.X + targetOffset - Transform.LocalPosition.X;
        pos = Transform.Position + new Vector3(MathF.Max(missing * FollowShare, -maxSpeed), vy, 0);
        if (pos.Y > controller.movableRangeTop.Position.Y || pos.Y < controller.movableRangeBottom.Position.Y)
        {
            Dead(isInstance: true);
        }
        else if (pos.X <= controller.goal.Position.X)
        {
            SetDeadState();
            controller.Complete();
        }
    }

    protected override void FixedStep()
    {
        if (!IsStopped)
        {
            rb.MoveTo(pos);
        }
    }

    private static void ShowOnly(List<SceneObject> looks, int index)
    {
        for (int i = 0; i < looks.Count; i++)
        {
            looks[i].Active = i == index;
        }
    }
}
