namespace Tamsel;

/// <summary>An enemy on the board of a <see cref="ReflectionPuzzle"/>. Its figure may have the states "Damaged", and "Laugh" for when the arrow is
/// gone and it is still there.</summary>
public sealed class ReflectionPuzzleEnemy : SceneComponent
{
    /// <summary>Its cell, on which its picture stands.</summary>
    public Cell pos;
    public NoiseDead dead = null!;
    public int hp = 1;

    /// <summary>Shown if it takes more than one hit, with one of <see cref="lifes"/> for each that is left.</summary>
    public SceneObject? lifeGauge;
    public List<SceneObject> lifes = [];

    private const float DissolveTime = 0.5f;

    public bool IsDead { get; private set; }

    /// <summary>Returns whether that was its last life.</summary>
    public bool Damage()
    {
        hp--;
        dead.Get<ClipPlayer>()?.PlayIfAny("Damaged");
        if (hp <= 0)
        {
            Dead();
        }

        return IsDead;
    }

    public void UpdateLifeGauge()
    {
        for (int i = 0; i < lifes.Count; i++)
        {
            lifes[i].Active = i < hp;
        }
    }

    public void Mock()
    {
        if (!IsDead)
        {
            dead.Get<ClipPlayer>()?.PlayIfAny("Laugh");
        }
    }

    protected override void StartStep() => lifeGauge?.Active = hp > 1;

    private void Dead()
    {
        IsDead = true;
        dead.Dead(DissolveTime, 0, isSetInactive: false);
        lifeGauge?.Active = false;
    }
}
