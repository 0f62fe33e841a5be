namespace Tamsel;

/// <summary>Moves the camera while the player zooms, from one place to another.</summary>
public sealed class PinchZoomCenterHandler : SceneComponent
{
    /// <summary>How much of the way that is left the camera goes in a frame.</summary>
    private const float Speed = 0.2f;

    public PinchZoomController pinchZoomController = null!;

    /// <summary>Where the camera is when it sees the least, and when it sees the most.</summary>
    public Vector2 orthoMinPos;
    public Vector2 orthoMaxPos;

    private Camera mCamera = null!;

    protected override void StartStep() => mCamera = World.Camera;

    protected override void FrameStep()
    {
        Vector2 range = pinchZoomController.orthoSizeRange;
        Vector2 wanted = Vector2.Lerp(orthoMinPos, orthoMaxPos, Math.Clamp((mCamera.Size - range.X) / (range.Y - range.X), 0, 1));
        Vector3 place = mCamera.Transform.Position;
        mCamera.Transform.Position = Vector3.Lerp(place, new Vector3(wanted, place.Z), Speed);
    }
}
