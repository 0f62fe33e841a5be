namespace Tamsel;

/// <summary>An arrow that Gordon's fireball can set alight.</summary>
public sealed class Level71Arrow : Arrow
{
    /// <summary>Its flame.</summary>
    public SceneObject frame = null!;

    public bool IsFire { get; private set; }

    public void Fire() => IsFire = frame.Active = true;
}
