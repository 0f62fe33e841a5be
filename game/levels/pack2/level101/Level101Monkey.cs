using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe crosses the river from rope to rope. A tap anywhere makes him hop from the ground, or let go of his rope.</summary>
public sealed class Level101Monkey : SceneComponent
{
    private const float HopImpulse = 5;

    /// <summary>Plays "Catch" and "Default".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>The impulse with which he lets go, for each unit a second of the rope's tip.</summary>
    public float JumpScale = 3;

    /// <summary>Each from its least to its greatest value. Outside the game area he has lost.</summary>
    public Vector2 CameraScrollRangeX;
    public Vector2 GameAreaX;
    public Vector2 GameAreaY;
    public BoxCollider goalZone = null!;
    public Star star = null!;

    /// <summary>The rope he has just left, which he cannot catch again before the next tap.</summary>
    private Level101Rope? lastRope;
    private BoxCollider col = null!;
    private Body rb = null!;
    private SceneObject? defaultParent;
    private bool isFinished;

    public Level101Rope? CurrentRope { get; private set; }

    private static Level level => GameController.Instance.level;

    public void CatchRope(Level101Rope rope)
    {
        if (isFinished || !IsInAir() || rope == lastRope)
        {
            return;
        }

        CurrentRope = rope;
        (rb.Velocity, rb.Simulated) = (Vector2.Zero, false);
        Object.Parent = rope.catchPoint;
        (Transform.LocalPosition, Transform.LocalAngles) = (Vector3.Zero, Vector3.Zero);
        anim.PlayAnimSimple("Catch", isHandleInputState: false);
        GameController.Instance.SoundAndVibration("Select3", Vibration.Mode.Pop);
        if (rope.IsGoal)
        {
            Arrive();
        }
    }

    protected override void CreateStep() => (col, rb, defaultParent) = (Get<BoxCollider>()!, Get<Body>()!, Object.Parent);

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        UpdateCamera();
        if (level.IsStarMode && star.col!.Bounds.Contains(Transform.Position))
        {
            (isFinished, rb.Simulated) = (true, false);
            star.StartAction(0, null);
        }
        else if (!CheckInRange())
        {
            (isFinished, rb.Simulated) = (true, false);
            level.FailAfter("Fell");
        }
        else if (IsInAir())
        {
            return;
        }
        else if (goalZone.Bounds.Contains(Transform.Position))
        {
            Arrive();
        }
        else if (!level.disableInput && InputManager.Instance is { State: InputManager.TouchState.Down } input && !input.IsPointerOverUIObject())
        {
            Jump();
        }
    }

    private void Jump()
    {
        SoundManager.Instance.PlaySE("Switch");
        (lastRope, CurrentRope) = (CurrentRope, null);
        if (lastRope is null)
        {
            rb.AddImpulse(new Vector2(0, HopImpulse));
            return;
        }

        Vector3 place = Transform.Position;
        Object.Parent = defaultParent;
        (Transform.Position, Transform.LocalAngles, rb.Simulated) = (place, Vector3.Zero, true);
        rb.AddImpulse(lastRope.TipVelocity() * JumpScale);
        anim.PlayDefault();
    }

    private void Arrive()
    {
        (isFinished, rb.Simulated) = (true, false);
        level.EndAfter("Arrived", level.CompleteWithUIVictory);
    }

    private bool IsInAir() => CurrentRope is null && !IsGround();

    private bool IsGround() => Level53Unit.StandsOnSomething(col);

    private bool CheckInRange() => Transform.Position is var place
        && GameAreaX.X <= place.X && place.X <= GameAreaX.Y && GameAreaY.X <= place.Y && place.Y <= GameAreaY.Y;

    private void UpdateCamera()
    {
        Transform cam = World.Camera.Transform;
        cam.Position = cam.Position with { X = Math.Clamp(Transform.Position.X, CameraScrollRangeX.X, CameraScrollRangeX.Y) };
    }
}
