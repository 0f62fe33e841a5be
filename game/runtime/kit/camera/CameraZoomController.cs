namespace Tamsel;

/// <summary>Marks the camera of a scene in which the player can zoom.</summary>
public sealed class CameraZoomController : SceneComponent;
