namespace Tamsel;

/// <summary>Keeps pace with the camera sideways.</summary>
public sealed class Level327Object : SceneComponent
{
    protected override void FrameStep() => Transform.Position = Transform.Position with { X = World.Camera.Transform.Position.X };
}
