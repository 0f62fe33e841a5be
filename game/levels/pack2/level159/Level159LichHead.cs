/*
 * Moves the head in straight lines between random points of a box. SetMoveTarget picks a point and
 * works out the time the way takes, FrameStep follows that way and picks the next point on
 * arrival, and StartShoot and Resume hold the head and let it go again. A hit by Abel starts the
 * final scene, unless the controller is already finished.
 */
namespace Tamsel;

/// <summary>The lich's head, which wanders about on its leash.</summary>
public sealed class Level159LichHead : Level159Target
{
    public BoxCollider moveRange = null!;

    /// <summary>The lowest and the highest speed.</summary>
    public Vector2 moveSpeedRange;
    public Level159Controller controller = null!;

    /// <summary>The leash begins where its own object is.</summary>
    public LineRenderer leash = null!;

    private Vector3 moveStart;
    private Vector3 moveTarget;
    private float moveTime;
    private float t;
    private bool isMovePausing;

    public override void StartShoot() => isMovePausing = true;

    public override void Resume() => isMovePausing = false;

    public override bool OnAbelHit(Level159AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        if (!controller.IsFinished)
        {
            controller.StartFinalScene();
        }

        return true;
    }

    public void SetMoveTarget()
    {
        Bounds range = moveRange.Bounds;
        moveStart = Transform.Position;
        moveTarget = new Vector3(Util.RandF(range.Min.X, range.Max.X), Util.RandF(range.Min.Y, range.Max.Y), 0);
        (moveTime, t) = (Vector3.Distance(moveStart, moveTarget) / Util.RandF(moveSpeedRange), 0);
    }

    protected override void StartStep() => SetMoveTarget();

    protected override void FrameStep()
    {
        if (!isMovePausing)
        {
            t += World.FrameTime;
            // At a distance of 6 and a speed of 2, moveTime is 3 and the head is halfway at t =
            // 1.5. From t = 3 on it takes the exact target, so nothing is divided by a moveTime of
            // 0.
            Transform.Position = t < moveTime ? Vector3.Lerp(moveStart, moveTarget, t / moveTime) : moveTarget;
            if (t >= moveTime)
            {
                SetMoveTarget();
            }
        }

        leash.SetPoints(leash.Transform.Position, Transform.Position);
    }
}
