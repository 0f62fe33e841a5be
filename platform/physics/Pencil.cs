using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;

namespace Platform.Physics;

/// <summary>Draws a line behind the finger. When that is lifted, the line becomes a body like any other.</summary>
public sealed class Pencil : SceneComponent
{
    /// <summary>How far the finger goes from point to point.</summary>
    private const float Spacing = 0.1f;

    /// <summary>The line to copy: it has a collider, a body, and what is seen of it in its own space.</summary>
    public SceneObject? Line;

    private SceneObject? drawing;
    private LineRenderer line = null!;
    private int finger;

    protected internal override string? Mistake =>
        Line?.Get<LineRenderer>() is { world: false } && Line.Get<LineCollider>() is not null && Line.Get<Body>() is not null
            ? null : "the line of a Pencil needs a LineRenderer with world=\"false\", a LineCollider and a Body";

    protected internal override void FrameStep()
    {
        IReadOnlyList<Touch> touches = World.Device.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            Vector3 point = World.Camera.ScreenToWorld(touch.Position);
            if (drawing != null && touch.Id == finger)
            {
                Follow(point, isEnd: touch.Phase is TouchPhase.Ended or TouchPhase.Canceled);
            }
            else if (drawing == null && touch.Phase == TouchPhase.Began && !IsBlocked(point, point)
                && World.EventSystem.Pick(touch.Position) is null)
            {
                finger = touch.Id;
                Begin(point);
            }
        }
    }

    private void Begin(Vector3 point)
    {
        drawing = Line!.Clone(Object);
        drawing.Transform.Position = point;
        drawing.Get<Body>()!.Simulated = false;
        drawing.Get<LineCollider>()!.Enabled = false;
        drawing.Active = true;
        line = drawing.Get<LineRenderer>()!;
        line.SetPoints(Vector3.Zero);
        foreach (LineRenderer part in drawing.GetAllBelow<LineRenderer>())
        {
            part.Points = line.Points;
        }
    }

    private void Follow(Vector3 point, bool isEnd)
    {
        Vector3 last = line.Points[^1];
        Vector3 next = drawing!.Transform.ToLocal(point);
        if (Vector3.Distance(last, next) > Spacing && !IsBlocked(drawing.Transform.ToWorld(last), point))
        {
            line.Points.Add(next);
        }

        if (isEnd)
        {
            End(drawing);
            drawing = null;
        }
    }

    private void End(SceneObject drawing)
    {
        if (line.Points.Count == 1)
        {
            line.Points.Add(line.Points[0] + new Vector3(0.01f, 0, 0)); // a line of one point is not seen
        }

        LineCollider body = drawing.Get<LineCollider>()!;
        (body.Points, body.Width) = (line.Points.ConvertAll(point => new Vector2(point.X, point.Y)), line.StartWidth);
        body.Simplify(0.02f);
        body.Enabled = true;
        drawing.Get<Body>()!.Simulated = true;
    }

    /// <summary>Nothing is drawn inside or through something solid.</summary>
    private bool IsBlocked(Vector3 from, Vector3 to)
    {
        Vector2 way = new(to.X - from.X, to.Y - from.Y);
        foreach (RayHit hit in World.RayAll(from, way, way.Length()))
        {
            if (!hit.Collider.Trigger)
            {
                return true;
            }
        }

        return false;
    }
}
