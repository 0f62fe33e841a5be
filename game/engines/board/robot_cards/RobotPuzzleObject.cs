namespace Tamsel;

/// <summary>A hole, an enemy or the key on the board of the command cards.</summary>
public sealed class RobotPuzzleObject : SceneComponent
{
    public Type type;
    public Cell Pos;

    /// <summary>What an enemy looks like.</summary>
    public List<Crow> crows = [];

    /// <summary>Whether the enemy is one figure in place of crows: <see cref="anim"/> with the state "Attack", and <see cref="dead"/>.</summary>
    public bool IsPrincessLevel;
    public SimpleAnimationController? anim;
    public NoiseDead? dead;

    public enum Type
    {
        Obstacle,
        Enemy,
        Key,
    }

    /// <summary>Whether the enemy is burnt, or the key taken.</summary>
    public bool IsDead { get; private set; }

    protected override string? Mistake => IsPrincessLevel && (anim is null || dead is null) ? $"{Object} needs anim and dead" : null;

    public void Dead()
    {
        IsDead = true;
        if (IsPrincessLevel)
        {
            dead!.Dead(1, 0, isSetInactive: false);
        }
        else
        {
            crows.ForEach(crow => crow.Dead(1));
        }
    }

    public void Attack()
    {
        if (IsPrincessLevel)
        {
            anim!.PlayAnim("Attack", null);
        }
        else
        {
            crows.ForEach(crow => crow.Attack());
        }
    }

    public void Reset()
    {
        IsDead = false;
        if (type == Type.Key)
        {
            Object.Active = true;
        }
        else if (IsPrincessLevel)
        {
            dead!.ResetAll();
            anim!.PlayAnim("Default", null);
        }
        else
        {
            crows.ForEach(crow => crow.Reset());
        }
    }
}
