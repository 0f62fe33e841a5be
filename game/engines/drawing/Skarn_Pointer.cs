namespace Tracewell;

/// <summary>The tip that draws: a small body that is pulled after the finger, and so slides along what is solid.</summary>
public sealed class Skarn_Pointer : SceneComponent
{
    public CircleCollider circleCollider => field ??= Get<CircleCollider>()!;

    public Vector3 Position => Transform.Position;

    private Skarn_DrawingManager _drawingManager => field ??= Object.GetAbove<Skarn_DrawingManager>()!;

    public void FollowPointer() => Get<TargetJoint>()!.Target = InputManager.Instance.WorldTouchPosition;

    public void BringPointerToTouchPoint()
    {
        FollowPointer();
        Transform.Position = InputManager.Instance.WorldTouchPosition with { Z = _drawingManager.Transform.Position.Z };
        Get<Body>()!.Velocity = default;
    }

    protected override void EnableStep() => _drawingManager.eventManager.StartListening(SkarnEvent.OnUpdate, FollowPointer);

    protected override void DisableStep() => _drawingManager.eventManager.StopListening(SkarnEvent.OnUpdate, FollowPointer);
}
