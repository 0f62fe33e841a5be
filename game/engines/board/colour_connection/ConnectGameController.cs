namespace Tamsel;

/// <summary>A grid on which the finger joins each pair of equal symbols by a path. Paths cannot cross, and cells may stay empty. It cannot be lost.
/// <para>A scene gives it a picture or collider to be touched, <c>interaction="Drag"</c>, a <c>board</c> of objects with <c>use="ConnectCell"</c>,
/// and for each colour one of the <see cref="icons"/> and <see cref="lineTemplates"/>. A cell that the board leaves out is a hole. A
/// <see cref="ConnectGameStand"/> brings it up and ends the level.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Joined1", "Joined2" and so on by colour, and "Crossed" once in a drag that runs into another
/// colour. Runs say <c>drag Grid[0 2] to Grid[0 0] to Grid[4 0]</c>. Level 46 is an example.</para></summary>
public sealed class ConnectGameController : LineDrawer
{
    /// <summary>For each colour the look of a path from one cell to the next.</summary>
    public List<LineRenderer> lineTemplates = [];

    /// <summary>The end symbol of each colour.</summary>
    public List<Sprite> icons = [];

    /// <summary>The colours have the ids 1 to this.</summary>
    public int ColorCount;

    private readonly List<List<LineRenderer>> lineList = [];

    /// <summary>The path of each colour. It begins at one of its symbols.</summary>
    private readonly List<List<ConnectGamePoint>> pointList = [];

    /// <summary>The colour that is being drawn, or 0.</summary>
    private int currentId;

    private bool hasCrossed;

    private enum Step
    {
        Ignored,
        Refused,
        Drawn,
        Joined,
    }

    public Action? completeCallback { get; set; }

    protected override string? Mistake =>
        snapSound is not null && icons.Count == ColorCount && lineTemplates.Count == ColorCount
            ? null : "it needs a snapSound, and for each of the ColorCount colours an icon and a line template";

    private List<ConnectGamePoint> Path => pointList[currentId - 1];

    // Finger: from a point to a cell.

    public override bool CheckSnap(ref Vector3 point)
    {
        Vector3 finger = point;
        if (snapPoints.Find(cell => cell.CheckSnap(finger, snapDistance)) is not { } met)
        {
            return false;
        }

        currentSnapPoints.Add(met);
        return true;
    }

    public ConnectGamePoint? LastSnapPoint() => currentSnapPoints.LastOrDefault() as ConnectGamePoint;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        currentSnapPoints.Clear();
        (currentId, hasCrossed) = (0, false);
        if (CheckSnap(ref point) && Begin(LastSnapPoint()!))
        {
            UpdateLine();
            PlaySound("Select2");
            GameController.Instance.VibrationPeek();
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => currentId == 0 || (CheckSnap(ref point) && Show(GoTo(LastSnapPoint()!)));

    public override void EndDrag()
    {
        UpdateLine();
        if (currentId > 0 && Path.Count == 1)
        {
            CutTo(0);
        }

        currentId = 0;
        if (CheckComplete())
        {
            IsInactive = true;
            completeCallback?.Invoke();
        }
    }

    // Rules: cells and ids only.

    public bool CheckComplete() => pointList.TrueForAll(path => path.Count(cell => cell.id > 0) > 1);

    /// <summary>A symbol begins its path anew, and a cell of a path cuts off what comes after it.</summary>
    private bool Begin(ConnectGamePoint cell)
    {
        currentId = cell.id > 0 ? cell.id : cell.currentId;
        if (cell.id > 0)
        {
            CutTo(0);
            Append(cell);
        }
        else if (currentId > 0)
        {
            CutTo(Path.IndexOf(cell) + 1);
        }

        return currentId > 0;
    }

    private Step GoTo(ConnectGamePoint cell)
    {
        (int x, int y) = cell.pos - Path[^1].pos;
        if (Math.Abs(x) + Math.Abs(y) != 1)
        {
            return Step.Ignored;
        }

        if (cell.currentId == currentId)
        {
            CutTo(Path.IndexOf(cell) + 1);
            return Step.Drawn;
        }

        if (cell.currentId > 0 || (cell.id > 0 && cell.id != currentId))
        {
            return Step.Refused;
        }

        Append(cell);
        return cell.id > 0 ? Step.Joined : Step.Drawn;
    }

    private void Append(ConnectGamePoint cell)
    {
        cell.Select(currentId);
        Path.Add(cell);
    }

    private void CutTo(int length)
    {
        Path[length..].ForEach(cell => cell.UnSelect());
        Path.RemoveRange(length, Path.Count - length);
    }

    // View: lines and sounds.

    /// <summary>The lines lie in the board, whose place and size change as it comes and goes.</summary>
    public override Vector3 ConvertPoint(Vector3 point) => Transform.ToLocal(point);

    /// <summary>The line from the cell with that index in a path to the next.</summary>
    public LineRenderer GetLine(int id, int index)
    {
        List<LineRenderer> lines = lineList[id - 1];
        while (lines.Count <= index)
        {
            lines.Add(lineTemplates[id - 1].Object.Clone(Object).Get<LineRenderer>()!);
        }

        return lines[index];
    }

    /// <summary>Draws the path of the present colour.</summary>
    public void UpdateLine()
    {
        if (currentId == 0)
        {
            return;
        }

        lineList[currentId - 1].ForEach(line => line.SetPoints());
        for (int i = 0; i + 1 < Path.Count; i++)
        {
            GetLine(currentId, i).SetPoints(ConvertPoint(Path[i].Transform.Position), ConvertPoint(Path[i + 1].Transform.Position));
        }
    }

    protected override void InitDrawing()
    {
        List<ConnectGamePoint> cells = Object.GetAllBelow<ConnectGamePoint>(hiddenToo: true);
        cells.ForEach(cell => cell.Init(this));
        snapPoints = [.. cells];
        lineTemplates.ForEach(line => line.world = false);
        for (int i = 0; i < ColorCount; i++)
        {
            lineList.Add([]);
            pointList.Add([]);
        }
    }

    /// <summary>Returns whether the step ends the drag.</summary>
    private bool Show(Step step)
    {
        switch (step)
        {
            case Step.Joined:
                PlaySound("PickItem");
                GameController.Instance.VibrationPop();
                level.Announce($"Joined{currentId}");
                break;
            case Step.Drawn:
                UpdateLine();
                SoundManager.Instance.PlaySE(snapSound!);
                break;
            case Step.Refused when !hasCrossed:
                hasCrossed = true;
                level.Announce("Crossed");
                break;
        }

        return step == Step.Joined;
    }
}
