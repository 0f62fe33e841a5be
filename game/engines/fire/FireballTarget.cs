namespace Tamsel;

/// <summary>Stops the fireballs that list it. What comes of a hit, levels say in <see cref="Hit"/>.</summary>
public class FireballTarget : SceneComponent
{
    /// <summary>The box that the middle of a fireball must enter.</summary>
    public BoxCollider col = null!;

    public virtual void Hit(Fireball fireball)
    {
    }
}
