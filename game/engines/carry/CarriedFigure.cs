namespace Tamsel;

/// <summary>Lets the figure of a <see cref="PhysicalDragUnitSimple"/> walk, tread air, fall and land. Any other state that a script plays is
/// left alone.</summary>
public sealed class CarriedFigure : SceneComponent
{
    /// <summary>What he plays while he stands.</summary>
    public string rest = "Default";

    /// <summary>Units a second from which he is seen to fall; a drop from the hand is slower.</summary>
    private const float FallSpeed = 4;

    /// <summary>Up to this height above a floor he counts as on it, since no hand keeps him exactly there.</summary>
    private const float WalkHeight = 0.8f;

    /// <summary>Seconds for which he walks on after his last move.</summary>
    private const float StrideTime = 0.15f;

    private SceneObject? shadow;
    private float lastX;
    private float strideLeft;
    private bool wasDragging;
    private bool wasFalling;

    private PhysicalDragUnitSimple hero => field ??= Get<PhysicalDragUnitSimple>()!;

    private ClipPlayer figure => field ??= Object.FindBelow("Figure")!.Get<ClipPlayer>()!;

    protected override void StartStep() => shadow = figure.Object.FindBelow("Shadow");

    protected override void LateFrameStep()
    {
        bool isFalling = hero.rb.Velocity.Y < -FallSpeed;
        if (hero.isDragging && !wasDragging)
        {
            GameController.Instance.level.PlaySound("Select");
        }
        else if (wasFalling && !isFalling && hero.IsStanding)
        {
            GameController.Instance.level.PlaySound("Landing");
        }

        strideLeft = MathF.Abs(Transform.Position.X - lastX) > 0.01f ? StrideTime : strideLeft - World.FrameTime;
        (lastX, wasDragging, wasFalling) = (Transform.Position.X, hero.isDragging, isFalling);
        bool isAloft = !hero.IsGround(WalkHeight, 0.1f);
        shadow?.Active = !isAloft;
        string state = isFalling ? "Fall" : hero.isDragging && (isAloft || strideLeft > 0) ? "Walk" : rest;
        if (figure.Playing != state && (figure.Playing == rest || figure.Playing is "Default" or "Idle" or "Walk" or "Fall"))
        {
            figure.Play(state);
        }
    }
}
