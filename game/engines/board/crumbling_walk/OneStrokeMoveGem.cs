namespace Tamsel;

/// <summary>What lies or stands on a tile of the <see cref="OneStrokeMovePuzzle"/>.</summary>
public sealed class OneStrokeMoveGem : SceneComponent
{
    public Type type;
    public Cell pos;
    public NoiseDead dead = null!;

    /// <summary>Its glitter.</summary>
    public SceneObject? effect;

    public enum Type
    {
        Gem,
        Sword,
        Enemy,
    }

    public bool IsDead { get; private set; }

    public void Dead()
    {
        IsDead = true;
        dead.Dead(0.5f, 0, isSetInactive: false);
        effect?.Active = false;
    }
}
