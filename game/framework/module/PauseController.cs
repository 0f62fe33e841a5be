namespace Quorvik.Module;

/// <summary>Freezes one object with all below it.</summary>
public sealed class PauseController : Pause
{
    public void Pause(SceneObject target) => Begin(target.GetAllBelow<SceneComponent>());
}
