namespace Tamsel;

/// <summary>Points that are joined by straight threads. They are dragged until no two threads cross.
/// <para>A scene gives it an <see cref="UntanglePuzzlePoint"/> child for each point, the pairs of their ids in <see cref="connects"/>, and one
/// line that is drawn behind the points. A figure that is only looked at has points with <c>interaction="None"</c>. The cast answers through
/// <see cref="PuzzleShow"/>: "Looser" and "Tighter" after a move that leaves fewer or more crossings, and "Untangled".</para></summary>
public class UntanglePuzzle : SceneComponent
{
    /// <summary>The line of each thread. Those that are missing are copies of the first.</summary>
    public List<LineRenderer> lines = [];

    /// <summary>The ids of the two points of each thread.</summary>
    public List<Cell> connects = [];
    public Color defaultColor = Color.White;
    public Color crossColor = Color.White;

    /// <summary>Without one, the untangled figure wins the level.</summary>
    public DoorPuzzle? doorPuzzle;

    /// <summary>How near a point must be to a thread to lie on it.</summary>
    private const float OnThread = 0.001f;

    private bool[] isTangled = [];
    private int crossings;
    private int crossingsBeforeMove;

    public List<UntanglePuzzlePoint> points { get; private set; } = [];

    public bool IsInited { get; private set; }

    private Gradient FreeLook => field ??= new([(0, defaultColor)]);

    private Gradient TangledLook => field ??= new([(0, crossColor)]);

    public void InitLines()
    {
        if (IsInited)
        {
            return;
        }

        for (int i = 0; i < connects.Count; i++)
        {
            if (i >= lines.Count)
            {
                lines.Add(lines[0].Object.Clone(lines[0].Object.Parent).Get<LineRenderer>()!);
            }

            lines[i].Object.Active = true;
            Stretch(i);
        }

        isTangled = new bool[connects.Count];
        CheckAllLinesCrossing();
        (crossingsBeforeMove, IsInited) = (crossings, true);
    }

    public UntanglePuzzlePoint? GetPoint(int id)
    {
        foreach (UntanglePuzzlePoint point in points)
        {
            if (point.id == id)
            {
                return point;
            }
        }

        return null;
    }

    /// <summary>Lets the threads of a point follow it.</summary>
    public void UpdateLine(int id)
    {
        for (int i = 0; i < connects.Count; i++)
        {
            if (Joins(i, id))
            {
                Stretch(i);
            }
        }

        CheckAllLinesCrossing();
    }

    /// <summary>Colours the threads, and tells whether any are tangled.</summary>
    public bool CheckAllLinesCrossing()
    {
        Array.Clear(isTangled);
        crossings = 0;
        for (int i = 0; i < connects.Count; i++)
        {
            for (int j = i + 1; j < connects.Count; j++)
            {
                if (Util.IsCrossing(End(i, 0), End(i, 1), End(j, 0), End(j, 1)))
                {
                    (isTangled[i], isTangled[j], crossings) = (true, true, crossings + 1);
                }
            }

            if (RunsThroughPoint(i))
            {
                (isTangled[i], crossings) = (true, crossings + 1);
            }
        }

        ShowTangles();
        return crossings > 0;
    }

    public void CheckComplete()
    {
        Level level = GameController.Instance.level;
        if (CheckAllLinesCrossing())
        {
            if (crossings == crossingsBeforeMove)
            {
                level.PlaySound("Switch2");
            }
            else
            {
                level.Announce(crossings < crossingsBeforeMove ? "Looser" : "Tighter");
            }

            crossingsBeforeMove = crossings;
            return;
        }

        level.Announce("Untangled");
        if (doorPuzzle is null)
        {
            level.Complete();
        }
        else
        {
            doorPuzzle.Complete(1);
        }
    }

    public void HideAllPoints() => points.ForEach(point => point.Object.Active = false);

    public void HideAllLines() => lines.ForEach(line => line.Object.Active = false);

    public void FadeLines(Color startColor, Color endColor, float time) => GameController.Instance.TimeAction(time, t =>
    {
        Gradient color = new([(0, Color.Lerp(startColor, endColor, Math.Clamp(t, 0, 1)))]);
        lines.ForEach(line => line.Color = color);
    });

    /// <summary>The points vanish at once, and the threads within a second.</summary>
    internal IEnumerator CoVanish()
    {
        HideAllPoints();
        FadeLines(Color.White, Color.White with { A = 0 }, 1);
        yield return 1f;
    }

    internal void Hide()
    {
        HideAllLines();
        HideAllPoints();
    }

    protected override void CreateStep()
    {
        points = Object.GetAllBelow<UntanglePuzzlePoint>();
        points.ForEach(point => point.InitPuzzle(this));
    }

    protected override void StartStep() => InitLines();

    private bool Joins(int thread, int id) => connects[thread].X == id || connects[thread].Y == id;

    private Vector2 End(int thread, int end) => lines[thread].Points[end].AsVector2();

    private void Stretch(int thread) =>
        lines[thread].SetPoints(GetPoint(connects[thread].X)!.Transform.Position, GetPoint(connects[thread].Y)!.Transform.Position);

    /// <summary>Without this rule, pushing all points against one border would solve every figure.</summary>
    private bool RunsThroughPoint(int thread)
    {
        foreach (UntanglePuzzlePoint point in points)
        {
            Vector2 place = point.Transform.Position.AsVector2();
            (Vector2 a, Vector2 b) = (End(thread, 0) - place, End(thread, 1) - place);
            if (!Joins(thread, point.id) && MathF.Abs(Util.Cross(a, b)) <= OnThread && Vector2.Dot(a, b) <= OnThread)
            {
                return true;
            }
        }

        return false;
    }

    private void ShowTangles()
    {
        for (int i = 0; i < connects.Count; i++)
        {
            lines[i].Color = isTangled[i] ? TangledLook : FreeLook;
        }

        foreach (UntanglePuzzlePoint point in points)
        {
            bool isFree = true;
            for (int i = 0; i < connects.Count; i++)
            {
                isFree &= !(isTangled[i] && Joins(i, point.id));
            }

            point.smile?.Active = isFree;
        }
    }
}
