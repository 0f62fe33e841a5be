/*
 * Flies Abel to a fixed point and then asks the target what comes next. Shoot launches him and
 * starts the flight; a target takes him over by returning true from OnAbelHit, otherwise he falls.
 * Finish hands back to the bow controller, whose Reset restores the heroes.
 */
namespace Tamsel;

/// <summary>Abel on his way to one target, which decides what his strike does.</summary>
public sealed class Level161AbelArrow : AbelArrow
{
    private const float FlyZ = -1.2f;
    private const float QuickFallSpeed = 8;

    public Level161BowController bowController = null!;
    public SceneObject fireArrow = null!;

    public Level161Abel Abel => bowController.controller.abel;

    protected override float Floor => bowController.floorCol.Bounds.Max.Y;

    public void Shoot(Vector3 startPoint, Vector3 targetPoint, Level161ArrowTarget? target)
    {
        Launch(startPoint with { Z = FlyZ });
        fireArrow.Active = Abel.HasFire;
        StartRoutine(CoShoot(targetPoint with { Z = FlyZ }, target));
    }

    public void StartFall() => StartRoutine(Abel.HasFire ? CoFalling2(QuickFallSpeed) : CoFalling());

    public override void Finish() => bowController.Reset();

    private IEnumerator CoShoot(Vector3 targetPoint, Level161ArrowTarget? target)
    {
        while (!FlyTowards(targetPoint))
        {
            yield return null;
        }

        // A null target is not equal to true either, so a throw at nothing ends in the same fall.
        if (target?.OnAbelHit(this) != true)
        {
            Abel.level.Announce("Missed");
            StartFall();
        }
    }
}
