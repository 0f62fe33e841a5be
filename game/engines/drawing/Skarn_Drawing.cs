namespace Tracewell;

/// <summary>One stroke. It grows under the finger, ends where it runs into something solid, and is a body from then on. Its object has a
/// <see cref="LineRenderer"/> in its own space, a <see cref="LineCollider"/> that is switched off and a <see cref="Body"/> that is not simulated.
/// Lines below it show the same points.</summary>
public sealed class Skarn_Drawing : SceneComponent
{
    /// <summary>The share of a segment from one tested point to the next.</summary>
    internal const float SampleStep = 0.1f;

    /// <summary>A stroke that lands faster than this is heard.</summary>
    private const float LoudSpeed = 3;

    /// <summary>The seconds until the finished stroke is removed; with 0 it stays.</summary>
    public float lifeTime;

    /// <summary>Whether it stays where it was drawn instead of falling.</summary>
    public bool fixedPosition;
    public bool stopDrawingIfCollide = true;

    /// <summary>0 is no limit.</summary>
    public float maxLength;

    /// <summary>How far the collider may stray from the line to save points.</summary>
    public float optimization = 0.01f;

    /// <summary>What is shown on the first point of the finished stroke, such as the nail that holds it.</summary>
    public SceneObject? head;

    public LineRenderer lineRenderer => field ??= Get<LineRenderer>()!;

    public int pointsCount => lineRenderer.Points.Count;

    /// <summary>Where in the world it was begun. Its points count from here.</summary>
    public Vector3 startPosition { get; private set; }

    public float length { get; private set; }

    private Skarn_DrawingManager _drawingManager => field ??= World.Find<Skarn_DrawingManager>()!;

    public static Skarn_Drawing StartDrawing(Vector3 position)
    {
        Skarn_DrawingManager manager = Skarn_DrawingManager.Instance;
        Skarn_Drawing stroke = manager.drawingTemplate.Object.Clone(manager.drawingContainer).Get<Skarn_Drawing>()!;
        stroke.Transform.Position = stroke.startPosition = position;
        stroke.Object.Active = true;
        stroke.Object.GetAllBelow<LineRenderer>().ForEach(line => line.Points = stroke.lineRenderer.Points);
        if (stroke.IsBlocked(position))
        {
            manager.OnPointerUp(); // the tip turns soft, so the solid thing does not push it out
        }

        return stroke;
    }

    public void AddPoint(Vector3 position)
    {
        List<Vector3> points = lineRenderer.Points;
        points.Add(position - startPosition);
        if (pointsCount >= 2)
        {
            length += Vector3.Distance(points[^2], points[^1]);
            if (stopDrawingIfCollide && FreeShare(points[^2], points[^1]) is { } share)
            {
                points[^1] = Vector3.Lerp(points[^2], points[^1], share);
                _drawingManager.OnPointerUp();
            }
        }
    }

    public void FinishDrawing()
    {
        LineCollider shape = Get<LineCollider>()!;
        (shape.Points, shape.Width) = (lineRenderer.Points.ConvertAll(point => new Vector2(point.X, point.Y)), lineRenderer.EndWidth);
        if (optimization > 0)
        {
            shape.Simplify(optimization);
        }

        shape.Enabled = true;
        Body body = Get<Body>()!;
        (body.Freeze, body.Type, body.Simulated) = (BodyFreeze.Nothing, fixedPosition ? BodyType.Static : BodyType.Dynamic, true);
        head?.Transform.LocalPosition = lineRenderer.Points[0];
        head?.Active = true;
        SetLifeTime(lifeTime);
    }

    public void SetLifeTime(float lifeTime)
    {
        this.lifeTime = lifeTime;
        _drawingManager.eventManager.StopListening(SkarnEvent.OnUpdate, ManageLifeTime);
        if (lifeTime > 0)
        {
            _drawingManager.eventManager.StartListening(SkarnEvent.OnUpdate, ManageLifeTime);
        }
    }

    /// <summary>Removes the whole stroke.</summary>
    public new void Destroy() => _drawingManager.RemoveDrawing(this);

    protected override void EnableStep() => _drawingManager.AddDrawing(this);

    protected override void DisableStep()
    {
        SetLifeTime(0);
        _drawingManager.drawingList.Remove(this);
    }

    private void ManageLifeTime()
    {
        if (lifeTime > 0)
        {
            lifeTime -= World.FrameTime;
        }
        else
        {
            Destroy();
        }
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        if (contact.Speed > LoudSpeed)
        {
            SoundManager.Instance.PlaySE("Landing2");
        }
    }

    /// <summary>How much of a new segment can be drawn before its middle or one of its edges meets something; null if all of it.</summary>
    private float? FreeShare(Vector3 from, Vector3 to)
    {
        Vector3 way = to - from;
        Vector3 side = way == default ? default : Vector3.Normalize(new Vector3(-way.Y, way.X, 0)) * lineRenderer.EndWidth / 2;
        for (float t = 0; t <= 1; t += SampleStep)
        {
            Vector3 sample = startPosition + from + (way * t);
            if (IsBlocked(sample) || IsBlocked(sample + side) || IsBlocked(sample - side))
            {
                return MathF.Max(t - SampleStep, 0);
            }
        }

        return null;
    }

    private bool IsBlocked(Vector3 point)
    {
        foreach (Collider collider in World.CollidersAt(point))
        {
            if (!collider.Trigger && !_drawingManager.noStopDrawingLayers.Contains(collider.Object.PhysicsLayer))
            {
                return true;
            }
        }

        return false;
    }
}
