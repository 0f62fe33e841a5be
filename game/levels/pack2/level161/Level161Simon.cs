namespace Tamsel;

/// <summary>Simon, who throws from where the other one of the two stands.</summary>
public sealed class Level161Simon : Level161Unit
{
    public Level161Abel abel = null!;
    public Level161BowController bowController = null!;

    public void SetupShootMode() => bowController.StartShoot();

    protected override bool IsOnPartner() => IsIntersects(abel.col!);

    protected override void StartThrow()
    {
        Transform.Position = abel.defaultWorldPos;
        SetupShootMode();
    }
}
