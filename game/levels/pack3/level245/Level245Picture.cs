namespace Tamsel;

/// <summary>A portrait that slides along its rail and stops short of any other.</summary>
public sealed class Level245Picture : SlidingUnit
{
    public Level245Controller controller = null!;

    /// <summary>The most units a second by which it follows the finger, so that no swipe carries it through a neighbour.</summary>
    public float maxSecLen = 5;

    /// <summary>Whether it has been heard to slide in this drag.</summary>
    private bool isSound;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isSound = false;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        int axis = (int)dir;
        float reach = maxSecLen * World.FrameTime;
        Vector3 step = Vector3.Zero;
        step[axis] = Math.Clamp(point[axis] - lastPoint[axis], -reach, reach);
        point[axis] = lastPoint[axis] + step[axis];
        Bounds bounds = col!.Bounds;
        if (controller.IsHitOther(this, new Bounds(bounds.Min + step, bounds.Max + step)))
        {
            lastPoint = point;
            return false;
        }

        Vector3 before = Transform.Position;
        bool isEnded = base.UpdateDrag(point, offset);
        if (!isSound && Vector3.DistanceSquared(before, Transform.Position) >= 1e-10f)
        {
            isSound = true;
            level.PlaySEInList("Slide");
        }

        return isEnded;
    }

    public void TakeOffence()
    {
        if (Get<ClipPlayer>()!.Playing != "Offended")
        {
            PlayAnim("Offended");
        }
    }
}
