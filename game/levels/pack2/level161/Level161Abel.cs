namespace Tamsel;

/// <summary>Abel, who can carry the fire of the fire arrow.</summary>
public sealed class Level161Abel : Level161Unit
{
    public Level161Simon simon = null!;
    public SceneObject fireArrow = null!;

    public bool HasFire { get; private set; }

    public void GetFireArrow() => fireArrow.Active = HasFire = true;

    public void RemoveFire() => fireArrow.Active = HasFire = false;

    protected override bool IsOnPartner() => IsIntersects(simon.col!);

    protected override void StartThrow() => simon.SetupShootMode();
}
