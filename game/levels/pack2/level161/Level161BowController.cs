/*
 * Aims and throws Abel along a straight line. StartShoot hides both heroes and raises the throwing
 * figure at Simon's feet, Aim keeps the target and the end point, and Throw hands both to
 * abelArrow. Reset brings the heroes back, whether the throw is cancelled or the arrow has
 * finished.
 */
namespace Tamsel;

/// <summary>The straight throw of the last battle. It locks onto the first thing on its line that is a target at the moment.</summary>
public sealed class Level161BowController : ThrowController
{
    private const float lockOnZ = -1.3f;
    private const int TerraceOrder = 30;
    private const int FloorOrder = 50;

    public Level161Controller controller = null!;
    public LineRenderer line = null!;
    public Level161AbelArrow abelArrow = null!;
    public BoxCollider floorCol = null!;
    public SceneObject lockOn = null!;
    public SceneObject fireArrow = null!;

    private Vector3 targetPoint;
    private Level161ArrowTarget? currentTarget;

    public void StartShoot()
    {
        Vector3 feet = controller.simon.Transform.Position;
        controller.abel.Object.Active = controller.simon.Object.Active = false;
        Raise(feet, isLeft: feet.X > 0);
        fireArrow.Active = controller.abel.HasFire;
        // Feet above the top of the floor collider take the order 30, feet level with it or lower
        // take 50.
        GameController.Instance.SortSprites(simonThrowing, feet.Y > floorCol.Bounds.Max.Y ? TerraceOrder : FloorOrder);
    }

    public override void Reset()
    {
        base.Reset();
        controller.abel.BackToDefaultPosition();
        controller.simon.BackToDefaultPosition();
        controller.abel.Object.Active = controller.simon.Object.Active = true;
        abelArrow.Object.Active = lockOn.Active = false;
    }

    protected override void Aim(Vector2 direction, float length)
    {
        currentTarget = FirstTarget(direction, length);
        // Addition binds tighter than ??, so without a target the point is origin plus direction
        // times length, the far end of the line.
        targetPoint = currentTarget?.lockOnPos.Position ?? origin + new Vector3(direction * length, 0);
        lockOn.Active = currentTarget is not null;
        lockOn.Transform.Position = targetPoint with { Z = lockOnZ };
        lockOn.Transform.LocalScale = new Vector3(currentTarget?.lockOnScale ?? 1);
        Draw(line, origin, targetPoint);
    }

    protected override void HideAim() => line.Enabled = lockOn.Active = false;

    protected override Vector3 Throw()
    {
        line.Enabled = false;
        abelArrow.Shoot(StartTowards(targetPoint), targetPoint, currentTarget);
        return targetPoint;
    }

    protected override void Cancel() => Reset();

    private Level161ArrowTarget? FirstTarget(Vector2 direction, float length)
    {
        // Hits are tried in the order in which RayAll gives them. A collider without a target, or
        // with one whose IsTarget is false just now, is passed over and does not block what comes
        // after it.
        foreach (RayHit hit in World.RayAll(origin, direction, length, TargetLayer))
        {
            if (hit.Collider.Get<Level161ArrowTarget>() is { IsTarget: true } target)
            {
                return target;
            }
        }

        return null;
    }
}
