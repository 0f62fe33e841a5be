namespace Tamsel;

/// <summary>An arrow that Gordon's fireball can set alight.</summary>
public sealed class Level71Arrow : Arrow
{
    /// <summary>Its flame.</summary>
    public SceneObject frame = null!;

    /// <summary>What it trails after a flame that was too weak for it.</summary>
    public SceneObject smoke = null!;

    public bool IsFire { get; private set; }

    public void Singe() => smoke.Active = true;

    public void Fire() => IsFire = frame.Active = true;
}
