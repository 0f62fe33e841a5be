namespace Tamsel;

/// <summary>Keeps its size and place on the screen while the camera zooms about the world's origin.</summary>
public sealed class CameraZoomFixedObject : SceneComponent
{
    private Vector3 startPosition;
    private Vector3 startScale;
    private float startCameraSize;

    protected override void EnableStep() =>
        (startPosition, startScale, startCameraSize) = (Transform.Position, Transform.LocalScale, World.Camera.Size);

    protected override void LateFrameStep() => Fit(World.Camera.Size / startCameraSize);

    protected override void DisableStep() => Fit(1);

    private void Fit(float ratio) => (Transform.Position, Transform.LocalScale) = (startPosition * ratio, startScale * ratio);
}
