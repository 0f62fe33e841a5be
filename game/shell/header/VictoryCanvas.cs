using Quorvik.Module;

namespace Tamsel;

/// <summary>The banner of a solved level. It hangs in the scene, before whatever the camera has come to see.</summary>
public sealed class VictoryCanvas : SceneComponent
{
    public void Show()
    {
        Transform.Position = World.Camera.Transform.Position with { Z = 0 };
        Object.Active = true;
    }

    protected override void StartStep() => Transform.LocalScale = new Vector3(World.Camera.Get<OrthoCameraAspectFitter>()?.OrthoScale ?? 1);
}
