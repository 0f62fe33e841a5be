namespace Tamsel;

/// <summary>Moves the camera between two positions as the player zooms in and out.</summary>
public sealed class PinchZoomCenterHandler : SceneComponent
{
    /// <summary>How much of the way that is left the camera goes in a frame.</summary>
    private const float Speed = 0.2f;

    public PinchZoomController pinchZoomController = null!;

    /// <summary>The camera's position when fully zoomed in, and when fully zoomed out.</summary>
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
