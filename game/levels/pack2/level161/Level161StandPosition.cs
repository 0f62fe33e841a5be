namespace Tamsel;

/// <summary>A place on which one hero can stand.</summary>
public sealed class Level161StandPosition : SceneComponent
{
    public BoxCollider col => field ??= Get<BoxCollider>()!;

    public Level161Unit? unit { get; set; }
}
