namespace Tamsel;

/// <summary>A figure that is drawn in one stroke, each edge once. A step straight back undoes the last edge, and any other edge that is drawn
/// twice wipes everything. A lifted finger may go on at the last dot.
/// <para>The scene holds the dots below this unit, each with an id of its own, the pattern of the stroke in <c>lineRenderers</c>, the number of
/// edges in <c>maxLineCount</c>, and a collider over the whole board. A level derives from it for its ending. The cast may answer through
/// <see cref="PuzzleShow"/>: "Drawn", "Undone", "Repeated", and "Stuck" at a dot that has no free edge left.</para></summary>
public class OneStrokeGame : LineDrawer
{
    /// <summary>The longest edge, with <see cref="IsDistanceCheck"/>.</summary>
    public float ConnectableDistance = 4;

    /// <summary>Whether all dots that are near enough are joined, and any <c>maxLineCount</c> edges win. Otherwise the figure is what the
    /// dots list as their neighbours.</summary>
    public bool IsDistanceCheck = true;

    /// <summary>A line that is copied for each listed edge, to show the figure.</summary>
    public LineRenderer? groove;

    /// <summary>Marks the dot at which the stroke goes on.</summary>
    public SceneObject? tip;

    private List<OneStrokeGamePoint> dots = [];

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        LineSnapPoint[] before = [.. currentSnapPoints];
        currentSnapPoints.Clear();
        if (!CheckSnap(ref point))
        {
            CancelLine();
            return;
        }

        LineSnapPoint taken = currentSnapPoints[0];
        if (before is [.., var last] && last == taken)
        {
            currentSnapPoints.InsertRange(0, before[..^1]);
            return;
        }

        CancelLine();
        currentSnapPoints.Add(taken);
        points.Add(point);
        ShowTip();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (points.Count == 0 || points.Count > maxLineCount)
        {
            return true;
        }

        bool isOver = CheckSnap(ref point) && Step(point);
        points.Add(point);
        DrawLine(points);
        points.RemoveAt(points.Count - 1);
        return isOver;
    }

    /// <summary>Takes the first dot in reach of the finger that may follow the last one.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        LineSnapPoint? last = currentSnapPoints.Count > 0 ? currentSnapPoints[^1] : null;
        foreach (OneStrokeGamePoint dot in dots)
        {
            if (dot.IsActive && dot.IsNear(point, point, Reach) && (last is null || CanFollow(dot, last)))
            {
                Snap(dot, ref point);
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether the newest edge runs straight back along the one before it.</summary>
    public bool IsLastLine() => currentSnapPoints is [.., var from, _, var to] && from.id == to.id;

    /// <summary>Whether the newest edge has been drawn before, in either direction.</summary>
    public bool IsSameLine() => currentSnapPoints is [.., var from, var to] && IsAmongFirstEdges(currentSnapPoints.Count - 2, from, to);

    /// <summary>Whether the edge between two dots is drawn.</summary>
    public bool IsLine(LineSnapPoint p1, LineSnapPoint p2) => IsAmongFirstEdges(currentSnapPoints.Count - 1, p1, p2);

    public bool CheckComplete() =>
        IsDistanceCheck ? currentSnapPoints.Count == maxLineCount + 1 : dots.All(dot => dot.nexts.All(next => IsLine(dot, next)));

    public void CancelLine()
    {
        points.Clear();
        currentSnapPoints.Clear();
        ClearLine();
        snapPoints.ForEach(dot => dot.IsSnapped = false);
        ShowTip();
    }

    /// <summary>Called when the last edge is drawn.</summary>
    public virtual void Complete()
    {
    }

    protected override void InitDrawing()
    {
        base.InitDrawing();
        dots = Object.GetAllBelow<OneStrokeGamePoint>(hiddenToo: true); // a close-up is still hidden
        snapPoints = [.. dots];
        foreach (OneStrokeGamePoint dot in dots)
        {
            foreach (OneStrokeGamePoint next in dot.nexts.Where(next => !next.nexts.Contains(dot)))
            {
                next.nexts.Add(dot);
            }
        }

        foreach (OneStrokeGamePoint dot in dots)
        {
            foreach (OneStrokeGamePoint next in dot.nexts.Where(next => next.id > dot.id))
            {
                groove?.Object.Clone(Object).Get<LineRenderer>()!.SetPoints(dot.Transform.Position, next.Transform.Position);
            }
        }
    }

    private bool CanFollow(OneStrokeGamePoint dot, LineSnapPoint last) => dot != last
        && (IsDistanceCheck ? Vector3.Distance(dot.Transform.Position, last.Transform.Position) <= ConnectableDistance : dot.nexts.Contains(last));

    private bool IsAmongFirstEdges(int count, LineSnapPoint a, LineSnapPoint b) => Enumerable.Range(0, Math.Max(count, 0))
        .Select(i => (currentSnapPoints[i].id, currentSnapPoints[i + 1].id)).Any(edge => edge == (a.id, b.id) || edge == (b.id, a.id));

    /// <summary>Judges the edge to the dot that was just taken, and returns whether the drag is over.</summary>
    private bool Step(Vector3 point)
    {
        points.Add(point);
        bool isBack = IsLastLine();
        if (isBack)
        {
            points.RemoveRange(points.Count - 2, 2);
            currentSnapPoints.RemoveRange(currentSnapPoints.Count - 2, 2);
        }
        else if (IsSameLine())
        {
            CancelLine();
            SoundManager.Instance.PlaySE("Cancel");
            level.Announce("Repeated");
            return true;
        }

        ShowTip();
        if (CheckComplete())
        {
            Complete();
            return true;
        }

        LineSnapPoint last = currentSnapPoints[^1];
        level.Announce(isBack ? "Undone" : dots.Any(dot => CanFollow(dot, last) && !IsLine(dot, last)) ? "Drawn" : "Stuck");
        return false;
    }

    private void ShowTip()
    {
        tip?.Active = points.Count > 0;
        if (points.Count > 0)
        {
            tip?.Transform.Position = points[^1];
        }
    }
}
