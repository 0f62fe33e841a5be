namespace Tamsel;

/// <summary>Flies just above what the player can see, however tall his screen is.</summary>
public sealed class Level23Bat : SceneComponent
{
    protected override void StartStep()
    {
        Camera camera = World.Camera;
        Transform.Position = Transform.Position with { Y = camera.Size - camera.Transform.Position.Y + 1 };
    }
}
