/*
 * Turns a pull at Simon's place into a throw of Abel. StartShoot raises it there, Aim settles
 * where the throw would go, and Throw hands that to abelArrow. The fields isTarget and targetPoint
 * carry the result, so Throw uses whatever the last Aim left in them.
 */
namespace Tamsel;

/// <summary>The throw at the gargoyle with the key, which can be aimed at only while it is lit. All gargoyles hold still from the pull on.</summary>
public sealed class Level167BowController : ThrowController
{
    public LineRenderer line = null!;
    public Level167AbelArrow abelArrow = null!;
    public Level167Controller controller = null!;

    private Vector3 targetPoint;
    private bool isTarget;

    public void StartShoot() => Raise(controller.simon.Transform.Position, isLeft: controller.simon.Transform.Position.X > 0);

    public override void Reset()
    {
        base.Reset();
        controller.StopGargoyleMove(false);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.StopGargoyleMove(true);
    }

    public override void EndDrag()
    {
        // After a completed throw the gargoyles stay paused during the flight; Abel's Finish calls
        // Simon's ResetShoot, whose call of Reset sets them walking again.
        if (IsBrokenOff)
        {
            controller.StopGargoyleMove(false);
        }

        base.EndDrag();
    }

    protected override void Aim(Vector2 direction, float length)
    {
        isTarget = World.Ray(origin, direction, length, TargetLayer)?.Collider.Get<Level167Gargoyle>() is { IsLighten: true };
        targetPoint = isTarget ? controller.gargoyle.center.Position : origin + new Vector3(direction * length, 0);
        // A guard in the way only hides the lock-on. isTarget stays true, so Abel is still thrown
        // at the gargoyle and CheckGargoyleHit can stop him on the way.
        controller.gargoyle.ShowLockOn(isTarget && !abelArrow.IsBarred(origin, targetPoint));
        Draw(line, origin, targetPoint);
    }

    protected override void HideAim()
    {
        line.Enabled = false;
        controller.gargoyle.ShowLockOn(false);
    }

    protected override Vector3 Throw()
    {
        line.Enabled = false;
        abelArrow.Shoot(StartTowards(targetPoint), targetPoint, isTarget);
        return targetPoint;
    }

    protected override void Cancel() => controller.simon.ResetShoot();
}
