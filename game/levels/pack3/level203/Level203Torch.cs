namespace Tamsel;

/// <summary>A torch that a fireball lights. Only a burning one takes part in lines, and only a cold one answers a touch.</summary>
public sealed class Level203Torch : FireballTarget
{
    public LineSnapPoint snapPoint = null!;
    public SceneObject fire = null!;
    public bool IsFire;

    public void Fire() => Set(isBurning: true);

    public void Dead() => Set(isBurning: false);

    public override void Hit(Fireball fireball)
    {
        Fire();
        SoundManager.Instance.PlaySE("Fire2");
    }

    protected override void StartStep() => Set(IsFire);

    private void Set(bool isBurning) => IsFire = snapPoint.IsActive = fire.Active = Get<Unit>()!.IsInactive = isBurning;
}
