using Platform.Sounds;

namespace Tamsel;

/// <summary>Connects points with straight lines, as the finger goes from one to the next. What has been drawn stays until the next touch,
/// so that levels can judge it when the finger is lifted.</summary>
public class LineDrawer : Unit
{
    /// <summary>Whether a drawing must begin at a point. Otherwise it begins wherever the finger touches.</summary>
    public bool snapPointOnly;

    /// <summary>How many lines a drawing can have.</summary>
    public int maxLineCount = 1;

    /// <summary>Whether the line catches every point on its way, and not only those that the finger comes near.</summary>
    public bool isCheckSnapToLine;

    /// <summary>One renderer for each line. The first is copied for those that are missing.</summary>
    public List<LineRenderer> lineRenderers = [];

    /// <summary>How near the finger must come to a point, in units. For the first point, twice that is enough.</summary>
    public float snapDistance = 1;
    public Sound? snapSound;

    /// <summary>Whether the drawing may return to its first point. <see cref="isCheckSnapToLine"/> must be on for that.</summary>
    public bool allowSnapToSamePoint;

    /// <summary>The points that can be connected. Of two that are in reach, the earlier in this list is taken.</summary>
    public List<LineSnapPoint> snapPoints { get; set; } = [];

    /// <summary>The corners of the present drawing.</summary>
    public List<Vector3> points { get; } = [];

    /// <summary>The points that the present drawing has reached, in their order.</summary>
    public List<LineSnapPoint> currentSnapPoints { get; } = [];

    protected override string? Mistake => lineRenderers.Count > 0 ? null : "a LineDrawer needs the pattern of its lines: lineRenderers=\"#Line\"";

    protected float Reach => points.Count == 0 ? 2 * snapDistance : snapDistance;

    public override void Init(Level level)
    {
        base.Init(level);
        InitDrawing();
    }

    /// <summary>Collects the points and makes the lines.</summary>
    protected virtual void InitDrawing()
    {
        snapPoints = Object.GetAllBelow<LineSnapPoint>();
        while (lineRenderers.Count < maxLineCount + 1)
        {
            lineRenderers.Add(lineRenderers[0].Object.Clone(Object).Get<LineRenderer>()!);
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        points.Clear();
        currentSnapPoints.Clear();
        ClearLine();
        snapPoints.ForEach(snap => snap.IsSnapped = false);
        if (CheckSnap(ref point) || !snapPointOnly)
        {
            points.Add(point);
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if ((snapPointOnly && points.Count == 0) || points.Count > maxLineCount)
        {
            return true;
        }

        if (isCheckSnapToLine ? CheckSnapToLine(points[^1], ref point) : CheckSnap(ref point))
        {
            points.Add(point);
        }

        points.Add(point);
        DrawLine(points);
        points.RemoveAt(points.Count - 1);
        return false;
    }

    /// <summary>Removes the loose line to the finger; the lines between points stay.</summary>
    public override void EndDrag() => DrawLine(points);

    /// <summary>If a free snap point is in reach of the finger, adds it to the drawing, moves <paramref name="point"/> onto it and returns
    /// true.</summary>
    public virtual bool CheckSnap(ref Vector3 point)
    {
        foreach (LineSnapPoint snap in snapPoints)
        {
            if (snap.CheckSnap(point, Reach))
            {
                Snap(snap, ref point);
                return true;
            }
        }

        return false;
    }

    /// <summary>Like <see cref="CheckSnap"/>, but for snap points anywhere along the line from the last corner to the finger.</summary>
    public bool CheckSnapToLine(Vector3 start, ref Vector3 point)
    {
        foreach (LineSnapPoint snap in snapPoints)
        {
            if (snap.IsActive && (!snap.IsSnapped || IsClosing(snap)) && snap.IsNear(start, point, Reach))
            {
                snap.IsSnapped = true;
                Snap(snap, ref point);
                return true;
            }
        }

        return false;
    }

    /// <summary>Draws the lines through the points and clears all others.</summary>
    public void DrawLine(List<Vector3> pts)
    {
        for (int i = 0; i < lineRenderers.Count; i++)
        {
            if (i + 1 < pts.Count)
            {
                lineRenderers[i].SetPoints(ConvertPoint(pts[i]), ConvertPoint(pts[i + 1]));
            }
            else
            {
                lineRenderers[i].SetPoints();
            }
        }
    }

    public void ClearLine() => lineRenderers.ForEach(line => line.SetPoints());

    /// <summary>Where a corner is drawn. Levels override it to show the drawing somewhere else.</summary>
    public virtual Vector3 ConvertPoint(Vector3 point) => point;

    /// <summary>Whether the drawing comes back to where it has begun.</summary>
    private bool IsClosing(LineSnapPoint snap) => allowSnapToSamePoint && currentSnapPoints.Count >= 3 && currentSnapPoints[0] == snap
        && !(currentSnapPoints[^1] == snap && currentSnapPoints[^2] == snap);

    protected void Snap(LineSnapPoint snap, ref Vector3 point)
    {
        currentSnapPoints.Add(snap);
        point = snap.Transform.Position;
        if (snapSound is not null)
        {
            SoundManager.Instance.PlaySE(snapSound);
        }
        else
        {
            SoundManager.Instance.PlaySE("Select3");
        }

        GameController.Instance.VibrationPeek();
    }
}
