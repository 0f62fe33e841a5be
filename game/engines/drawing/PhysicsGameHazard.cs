namespace Tamsel;

/// <summary>A trigger that loses the drawing game when the walker gets into it, such as a cactus.</summary>
public sealed class PhysicsGameHazard : SceneComponent
{
    /// <summary>The scene's state that shows the mishap.</summary>
    public string state = "";

    protected override void TriggerEnterStep(Collider other) => other.Get<PhysicsGamePlayer>()?.controller.Failed(state);
}
