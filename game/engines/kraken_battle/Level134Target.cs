namespace Tamsel;

/// <summary>A part of the kraken that can be struck. The level announces each blow on it: "Struck1" for the part with the id 1.</summary>
public sealed class Level134Target : Combatant
{
    public BoxCollider col = null!;

    /// <summary>The mark that is shown while the player may choose it.</summary>
    public SceneObject target = null!;

    public bool IsDead => hp <= 0;

    public override void Damage(int val)
    {
        base.Damage(val);
        GameController.Instance.level.Announce($"Struck{id}");
    }

    public void Show() => target.Active = !IsDead;

    public void Hide() => target.Active = false;

    public void Dead()
    {
        Hide();
        unitParam.Object.Active = false;
    }
}
