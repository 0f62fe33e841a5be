using Quorvik.Module;

namespace Tamsel;

/// <summary>The banner of a solved level. It hangs in the scene, before whatever the camera has come to see.</summary>
public sealed class VictoryCanvas : SceneComponent
{
    private float Scale => World.Camera.Get<OrthoCameraAspectFitter>()?.OrthoScale ?? 1;

    /// <param name="drop">By how many units it hangs lower than usual.</param>
    public void Show(float drop = 0)
    {
        Vector3 middle = World.Camera.Transform.Position;
        Transform.Position = new Vector3(middle.X, middle.Y - (drop * Scale), 0);
        Object.Active = true;
    }

    protected override void StartStep() => Transform.LocalScale = new Vector3(Scale);
}
