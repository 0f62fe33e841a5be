namespace Tamsel;

/// <summary>A tile of the <see cref="OneStrokeMovePuzzle"/>, which bears the king once. It may have the state "Crumble".</summary>
public sealed class OneStrokeMoveFloor : SceneComponent
{
    public Cell pos;
    public NoiseDead dead = null!;

    /// <summary>Is shown while the king can step here.</summary>
    public SceneObject selector = null!;

    public bool IsDead { get; private set; }

    public void Select(bool on) => selector.Active = on;

    public void Dead()
    {
        IsDead = true;
        dead.Dead(1, 0, isSetInactive: false);
        Get<ClipPlayer>()?.PlayIfAny("Crumble");
    }
}
