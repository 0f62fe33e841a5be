/*
 * Keeps one monster's numbers in step with its gauge and animations; the controller sets them for
 * each turn and works out the damage of the blows itself.
 */
namespace Tamsel;

/// <summary>A monster that guards an item. It has the states "Attack" and "Hurt".</summary>
public sealed class Lv225Enemy : SceneComponent
{
    public Gauge gauge = null!;
    public NoiseDead dead = null!;

    /// <summary>Its looks: the slime, then the golem.</summary>
    public List<SceneObject> sprites = [];
    public SimpleAnimationController anim = null!;
    public BoxCollider col = null!;
    public Lv225Item item = null!;

    public int hp { get; private set; }

    public int hpmax { get; private set; }

    public int attack { get; private set; }

    public int defense { get; private set; }

    /// <summary>
    /// Makes a fresh monster of the same object, at full hp and with sprites[id] as its look. The
    /// gauge is switched on again because a lost fight hides it.
    /// </summary>
    public void SetEnemy(int id, int hp, int attack, int defense)
    {
        dead.ResetAll();
        sprites.ForEach(look => look.Active = look == sprites[id]);
        (this.hp, hpmax, this.attack, this.defense) = (hp, hp, attack, defense);
        gauge.Object.Active = true;
        gauge.UpdateValue(hp, hpmax);
    }

    public void Damage(int n)
    {
        // Stops at 0, the value the controller tests for: 2 hp less 4 gives 0, not -2.
        hp = Math.Max(0, hp - n);
        gauge.UpdateValue(hp, hpmax);
        anim.PlayAnim("Hurt", anim.PlayDefault);
    }

    public void DoAttack() => anim.PlayAnim("Attack", anim.PlayDefault);
}
