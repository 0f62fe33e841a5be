/*
 * Works out, draws and starts the zigzag throw. Each Aim finds the path anew, draws a line for
 * each leg and marks the targets on it; Throw hands copies of the path to the arrow. The points
 * begin with the origin and go on with one for each target in currentTargets, in the same order.
 * Reset ends the throw and lets the targets move again.
 */
namespace Tamsel;

/// <summary>The throw that zigzags: from each target that bounces, the aim goes on at full length with left and right exchanged.</summary>
public sealed class Level159BowController : ThrowController
{
    public Level159Controller controller = null!;
    public LineRenderer lineTemplate = null!;
    public Level159AbelArrow abelArrow = null!;

    /// <summary>
    /// A pool that only grows: lines that a shorter path does not need are disabled and kept for a
    /// longer one.
    /// </summary>
    private readonly List<LineRenderer> lines = [];
    private readonly List<Vector3> points = [];
    private readonly List<Level159Target> currentTargets = [];
    private List<Level159Target> allTargets = [];
    private bool isReadyToShoot;

    public void StartShoot(Vector3 position)
    {
        // Level159Abel turns a hero by 180 when he is put down to the left, so any angle but 0
        // means left.
        Raise(position, isLeft: controller.simon.Transform.LocalAngles.Y != 0);
        (allTargets, isReadyToShoot) = (controller.GetAllTargets(), false);
    }

    public override void Reset()
    {
        base.Reset();
        HideAim();
    }

    protected override void Aim(Vector2 direction, float length)
    {
        // Once for each throw, on the first aim, the targets are told to hold still, so that the
        // path stays true until HideAim resumes them.
        if (!isReadyToShoot)
        {
            isReadyToShoot = true;
            allTargets.ForEach(target => target.StartShoot());
        }

        FindPath(direction, length);
        DrawPath(points.Count - 1);
        foreach (Level159Target target in allTargets)
        {
            target.ShowLockOn(currentTargets.Contains(target));
        }
    }

    protected override void HideAim()
    {
        DrawPath(0);
        isReadyToShoot = false;
        foreach (Level159Target target in allTargets)
        {
            target.ShowLockOn(false);
            target.Resume();
        }
    }

    protected override Vector3 Throw()
    {
        // Only the lines go here; the lock-on marks and the halted targets are left to HideAim.
        DrawPath(0);
        abelArrow.Shoot([.. points], [.. currentTargets]);
        return points[1];
    }

    protected override void Cancel() => controller.ResetShoot();

    private void FindPath(Vector2 direction, float length)
    {
        currentTargets.Clear();
        points.Clear();
        points.Add(origin);
        while (NextHit(direction, length) is { } hit)
        {
            Level159Target target = hit.Get<Level159Target>()!;
            points.Add(hit.Bounds.Center with { Z = 0 });
            currentTargets.Add(target);
            // Only X is turned round: (0.6, 0.8) goes on as (-0.6, 0.8), so a rising throw keeps
            // rising.
            direction.X = -direction.X;
            if (!target.IsBounce)
            {
                // The path ends in this target and gets no open end, which leaves one point more
                // than there are targets.
                return;
            }
        }

        // After one bounce, a direction of (-0.6, 0.8) and a length of 10 end 6 to the left of the
        // last target and 8 above it.
        points.Add(points[^1] + new Vector3(direction * length, 0));
    }

    private Collider? NextHit(Vector2 direction, float length)
    {
        foreach (RayHit hit in World.RayAll(points[^1], direction, length, TargetLayer))
        {
            // The ray starts at the centre of the last target and could find it again. Skipping
            // those already on the path also ends the loop in FindPath, as no target comes twice.
            if (!currentTargets.Contains(hit.Collider.Get<Level159Target>()!))
            {
                return hit.Collider;
            }
        }

        return null;
    }

    private void DrawPath(int legs)
    {
        while (lines.Count < legs)
        {
            lines.Add(lineTemplate.Object.Clone().Get<LineRenderer>()!);
        }

        for (int i = 0; i < lines.Count; i++)
        {
            lines[i].Enabled = false;
            if (i < legs)
            {
                Draw(lines[i], points[i], points[i + 1]);
            }
        }
    }
}
