namespace Tamsel;

/// <summary>The shaking hall. A drag that begins on a torch draws a line, any other one slides the hall. Three must reach the door.</summary>
public sealed class Level73Controller : MultiSlidingUnit
{
    /// <summary>The boat's local x from which the hall shakes harder.</summary>
    private const float fullShakeX = 16.5f;
    private const int PartySize = 3;

    /// <summary>The share of the remaining way that the view goes after the boat in a frame.</summary>
    private const float Easing = 0.05f;

    public Level73LineDrawer lineDrawer = null!;
    public BoxCollider doorCol = null!;

    /// <summary>All that shakes, and by how many units.</summary>
    public SceneObject world = null!;
    public float vlen = 0.05f;

    /// <summary>The least and the most seconds for which it shakes, and for which it rests.</summary>
    public Vector2 shakeInterval = new(0.2f, 1);
    public Vector2 restInterval = new(0.2f, 1);
    public Level73Boat boat = null!;
    public Level73Complete complete = null!;
    public FadeCanvas fade = null!;

    /// <summary>Shown on the water below somebody who was dropped over it.</summary>
    public SceneObject splash = null!;

    private readonly List<Level73Unit> escaped = [];
    private bool isShaking = true;
    private float interval;
    private float t;
    private int cnt;
    private bool isLineDrawing;
    private bool isShakeFull;
    private bool isComplete;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        lineDrawer.StartDrag(point, offset);
        isLineDrawing = lineDrawer.IsPoint;
        if (!isLineDrawing)
        {
            base.StartDrag(point, offset);
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) =>
        isLineDrawing ? lineDrawer.UpdateDrag(point, offset) : base.UpdateDrag(point, offset);

    public override void EndDrag()
    {
        if (isLineDrawing)
        {
            lineDrawer.EndDrag();
        }
        else
        {
            base.EndDrag();
        }
    }

    public void CheckComplete(Level73Unit unit)
    {
        if (!escaped.Contains(unit))
        {
            escaped.Add(unit);
        }

        PlaySound(escaped.Count < PartySize ? "Solved" : "Solved2");
        if (escaped.Count == PartySize)
        {
            SetInputState(false);
            StartRoutine(CoComplete());
        }
    }

    protected override void FrameStep()
    {
        if (isComplete || World.FrameTime == 0)
        {
            return;
        }

        if (isShaking && cnt++ % 2 == 1)
        {
            world.Transform.LocalPosition = new Vector3(Util.RandF(-vlen, vlen), Util.RandF(-vlen, vlen), 0);
        }

        t += World.FrameTime;
        if (t >= interval)
        {
            isShaking = !isShaking;
            (interval, t, cnt) = (Util.RandF(isShaking ? shakeInterval : restInterval), 0, 0);
        }

        if (boat.IsUnderWay && !level.IsDragging)
        {
            FollowBoat();
        }

        if (!isShakeFull && boat.Transform.LocalPosition.X >= fullShakeX)
        {
            (vlen, isShakeFull, shakeInterval) = (0.1f, true, new Vector2(1, 2));
        }
    }

    private void FollowBoat()
    {
        SlidingUnit hall = slidingUnits[0];
        Vector3 place = hall.Transform.LocalPosition;
        hall.Transform.LocalPosition = Vector3.Lerp(place, hall.AdjustPosition(place with { X = -boat.Transform.LocalPosition.X }), Easing);
    }

    private IEnumerator CoComplete()
    {
        isComplete = true;
        fade.FadeOut(1);
        yield return 1.1f;
        complete.Show();
        Object.Active = false;
        fade.FadeIn(0.5f);
        complete.Play();
    }
}
