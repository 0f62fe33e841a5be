namespace Tamsel;

/// <summary>Pairs of areas that are joined by free lines. A line that touches another pair's line or area fails the level at once.
/// <para>Areas are best laid on the cells of the grid. A scene writes a <c>connectionDatas</c> for each pair and a
/// <see cref="DrawingBoardInk"/> beside the board.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Drawing", "Stray" for a touch that begins no line, "Unfinished" for a line that is let go
/// short of its goal, "Clash", "Walking" and "Solved". Level 274 is an example.</para></summary>
public sealed class DrawingBoard : LineBoard
{
    public List<ConnectionData> connectionDatas = [];

    /// <summary>The seconds in which the walkers follow their lines.</summary>
    public float walkTime = 3.5f;

    private const int MaxDabs = 99;

    private DrawingBoardInk ink = null!;

    /// <summary>The pixels of one dab, from its middle.</summary>
    private Cell[] brush = [];
    private Cell lastPoint = new(-1, -1);
    private ConnectionData? selectConnectionData;

    /// <summary>A pause ends the stroke, so that it never jumps to where the finger is afterwards.</summary>
    private bool hasBeenPaused;

    public bool isFinished { get; private set; }

    // Rules: pixels and cells.

    public ConnectionData? GetConnectionData(int id) => connectionDatas.Find(pair => pair.id == id);

    /// <summary>Puts one dab of the selected line on the grid, and returns whether it touched nothing of another pair.</summary>
    public bool Draw(Cell pt)
    {
        if (selectConnectionData is not { } pair)
        {
            return false;
        }

        bool isClear = true;
        foreach (Cell offset in brush)
        {
            Cell pixel = pt + offset;
            isClear &= !IsOnBoard(pixel) || UpdateGrid(pixel.X, pixel.Y, pair.id);
        }

        return isClear;
    }

    /// <summary>Gives the cell of a pixel to a pair, and returns whether no other pair had a claim on it.</summary>
    public bool UpdateGrid(int x, int y, int id)
    {
        Cell cell = PixelToGrid(new Cell(x, y));
        ref int owner = ref grid[cell.X + (cell.Y * gridWidth)];
        if (owner == id)
        {
            return true;
        }

        bool isClear = owner == 0;
        owner = id;
        foreach (ConnectionData other in connectionDatas)
        {
            isClear &= other.id == id || !(other.startRect.Contains(cell) || other.goalRect.Contains(cell));
        }

        return isClear;
    }

    public bool CheckConnect(ConnectionData pair) => FindWay(pair).Count > 0;

    /// <summary>Lets each newly joined pair cheer, and returns whether all are joined.</summary>
    public bool CheckComplete()
    {
        foreach (ConnectionData pair in connectionDatas.Where(pair => !pair.IsConnected && CheckConnect(pair)))
        {
            pair.IsConnected = true;
            pair.startCol.Get<SimpleAnimationController>()?.PlayAnimSimple("Joy", isHandleInputState: false);
            if (pair.connectedSound is not null)
            {
                SoundManager.Instance.PlaySE(pair.connectedSound);
            }

            GameController.Instance.VibrationNope();
        }

        return connectionDatas.TrueForAll(pair => pair.IsConnected);
    }

    protected override void StartStep()
    {
        base.StartStep();
        ink = Get<DrawingBoardInk>()!;
        connectionDatas.ForEach(pair => (pair.startRect, pair.goalRect) = (ColliderToGridRect(pair.startCol), ColliderToGridRect(pair.goalCol)));
        int radius = brushSize / 2;
        brush = [..
            from y in Enumerable.Range(-radius, brushSize)
            from x in Enumerable.Range(-radius, brushSize)
            where (x * x) + (y * y) <= radius * radius
            select new Cell(x, y)];
    }

    // Finger: from a touch to dabs.

    protected override void FrameStep()
    {
        InputManager.TouchState state = InputManager.Instance.State;
        if (isFinished || level.disableInput)
        {
            hasBeenPaused = true;
        }
        else if (state == InputManager.TouchState.Down)
        {
            Begin(PointToPixel(TouchPosition()));
        }
        else if (selectConnectionData is not null && state == InputManager.TouchState.Move && !hasBeenPaused)
        {
            Extend(PointToPixel(TouchPosition()));
        }
        else if (selectConnectionData is not null)
        {
            Lift(selectConnectionData);
        }
    }

    private void Begin(Cell pt)
    {
        (lastPoint, hasBeenPaused) = (pt, false);
        selectConnectionData = connectionDatas.Find(pair => pair.startRect.Contains(PixelToGrid(pt))) ?? GetConnectionData(GetGridData(pt));
        if (selectConnectionData is not null)
        {
            level.Announce("Drawing");
            Paint(pt, pt);
        }
        else if (IsOnBoard(pt))
        {
            level.Announce("Stray");
        }
    }

    /// <summary>Dabs from the finger back to where it was, once it has entered another cell.</summary>
    private void Extend(Cell pt)
    {
        if (PixelToGrid(pt) == PixelToGrid(lastPoint))
        {
            return;
        }

        Vector2 way = new(lastPoint.X - pt.X, lastPoint.Y - pt.Y);
        Cell dab = pt;
        for (int k = 1; k <= MaxDabs && k * detailLength < way.Length(); k++)
        {
            Vector2 place = new Vector2(pt.X, pt.Y) + (Vector2.Normalize(way) * detailLength * k);
            Cell next = new((int)place.X, (int)place.Y);
            Paint(dab, next);
            dab = next;
        }

        Paint(dab, lastPoint);
        lastPoint = pt;
    }

    private void Lift(ConnectionData pair)
    {
        selectConnectionData = null;
        if (CheckComplete())
        {
            isFinished = true;
            StartRoutine(CoWalk());
        }
        else if (!pair.IsConnected)
        {
            level.Announce("Unfinished");
        }
    }

    /// <summary>The shortest way along a pair's line from its start to its goal, also across corners; empty if there is none.</summary>
    private List<Cell> FindWay(ConnectionData pair)
    {
        Queue<Cell> open = new(GetGridPointsInRect(pair.goalRect, pair.id));
        Dictionary<Cell, Cell> next = open.ToDictionary(cell => cell);
        while (open.TryDequeue(out Cell cell))
        {
            if (pair.startRect.Contains(cell))
            {
                List<Cell> way = [cell];
                while (next[way[^1]] != way[^1])
                {
                    way.Add(next[way[^1]]);
                }

                return way;
            }

            for (int i = 0; i < 9; i++)
            {
                Cell neighbour = cell + new Cell((i / 3) - 1, (i % 3) - 1);
                if (IdAt(neighbour) == pair.id && next.TryAdd(neighbour, cell))
                {
                    open.Enqueue(neighbour);
                }
            }
        }

        return [];
    }

    // View: ink, the clash and the walk.

    /// <summary>Puts a dab on a pixel, and shows the line from there to the dab beside it.</summary>
    private void Paint(Cell dab, Cell beside)
    {
        if (IsOnBoard(dab))
        {
            ink.Add(PixelToPoint(dab), PixelToPoint(beside), brushSize / PixelsPerUnit, selectConnectionData!.lineColor);
        }

        if (!Draw(dab) && !isFinished)
        {
            isFinished = true;
            level.Announce("Clash");
            level.FailAndReloadLevel();
        }
    }

    private Vector3 PixelToPoint(Cell pixel) => Corner + (new Vector3(pixel.X, pixel.Y, 0) / PixelsPerUnit);

    private IEnumerator CoWalk()
    {
        level.SetInputState(false);
        level.Announce("Walking");
        List<(Transform Walker, Vector3[] Way)> walks = [.. connectionDatas.Where(pair => pair.walker is not null).Select(pair => (pair.walker!, WalkOf(pair)))];
        yield return GameController.Instance.CoTimeAction(walkTime, t =>
        {
            foreach ((Transform walker, Vector3[] way) in walks)
            {
                float along = MathF.Min(t, 1) * (way.Length - 1);
                int step = Math.Min((int)along, way.Length - 2);
                walker.Position = Vector3.Lerp(way[step], way[step + 1], along - step);
                if (MathF.Abs(way[step + 1].X - way[step].X) > MathF.Abs(way[step + 1].Y - way[step].Y))
                {
                    walker.LocalAngles = new Vector3(0, way[step + 1].X > way[step].X ? 0 : 180, 0);
                }
            }
        });
        level.CompleteAfter("Solved");
    }

    /// <summary>Every third cell is enough for a walker, and spares him the stairs of the grid.</summary>
    private Vector3[] WalkOf(ConnectionData pair) => [
        pair.walker!.Position,
        .. FindWay(pair).Where((_, i) => i % 3 == 0).Select(cell => Corner + (new Vector3(cell.X + 0.5f, cell.Y + 0.5f, 0) * checkGridSize / PixelsPerUnit)),
        pair.goalCol.Bounds.Center];
}
