namespace Tamsel;

/// <summary>A place of a room that turns over at which something happens to a hero.</summary>
public class FlipGameTarget : SceneComponent
{
    public BoxCollider col { get; private set; } = null!;

    protected override void CreateStep() => col = Get<BoxCollider>()!;
}
