/*
 * Turns touches into painted lines and decides when the orb pairs are linked. FrameStep starts a
 * line in BeginLine, lengthens it in ContinueLine and, on release, runs CheckComplete; when all
 * pairs connect, it calls the controller. Two maps are kept in step: the texture holds coloured
 * pixels, and the coarser grid holds the id of the pair that owns a cell, with 0 for an erased
 * one. Each pair records its pixels and cells, so that ClearData can take a line back out of both.
 */
namespace Tamsel;

/// <summary>The finger paints a line from each orb to its ring. A line vanishes when it leaves <see cref="drawRange"/> or touches another pair or
/// its line. The board needs a sprite renderer. The level may answer the states "Linked", "Crossed", "Outside" and "Backwards" (a touch on a
/// ring).</summary>
public sealed class Level304DrawingBoard : LineBoard
{
    public Level304Controller controller = null!;
    public List<Level304ConnectionData> connectionDatas = [];
    public CircleCollider drawRange = null!;

    /// <summary>Flashes where a line breaks a rule.</summary>
    public SceneObject spark = null!;

    private const int MaxGapStamps = 99;

    /// <summary>Room for the pixels of a long line, so that painting it makes no garbage.</summary>
    private const int LinePixels = 80_000;

    private SpriteRenderer sr = null!;
    private Painting tex = null!;
    private bool[] brush = [];
    private Cell lastPoint = new(-1, -1);
    private Level304ConnectionData? selectConnectionData;
    private Cell drawRangeCenter;
    private int drawRangeRadius;
    private bool isFinished;
    /// <summary>
    /// Stays true until the release is handled, even if no pair is selected, so that a line that
    /// ended early is still checked.
    /// </summary>
    private bool isTouched;
    private bool isGoalReached;
    private bool hasLeftRange;

    public Level304ConnectionData? GetConnectionData(int id) => connectionDatas.Find(pair => pair.id == id);

    public bool IsInDrawRange(Cell cell) => Level304ConnectionData.IsInCircle(cell, drawRangeCenter, drawRangeRadius);

    /// <summary>Stamps the brush for the selected pair. Returns false if that breaks a rule.</summary>
    public bool Draw(Cell center)
    {
        if (selectConnectionData is not { } pair)
        {
            return false;
        }

        // The range test comes before the mask, so the whole brush square has to stay in range,
        // its unpainted corners too. A refused stamp stops halfway; the pixels it leaves are
        // recorded, so ClearData can erase them.
        for (int i = 0; i < brush.Length; i++)
        {
            Cell pixel = center + BrushOffset(i);
            Cell cell = PixelToGrid(pixel);
            if (!IsOnBoard(pixel) || !IsInDrawRange(cell))
            {
                hasLeftRange = true;
                return false;
            }

            if (!brush[i])
            {
                continue;
            }

            // Skips pixels this pair has already painted, so that overlapping stamps don't record
            // them twice.
            if (IdAt(cell) != pair.id || tex[pixel.X, pixel.Y].A == 0)
            {
                tex[pixel.X, pixel.Y] = pair.lineColor;
                pair.AddData(pixel, cell);
            }

            if (!UpdateGrid(pixel.X, pixel.Y, pair.id))
            {
                return false;
            }

            isGoalReached |= pair.IsGoalContainsPoint(cell);
        }

        return true;
    }

    /// <summary>Writes an id into the cell of a pixel. Returns false if the cell belongs to another pair's line or orbs.</summary>
    public bool UpdateGrid(int x, int y, int id)
    {
        Cell cell = PixelToGrid(new Cell(x, y));
        int old = IdAt(cell);
        // The old id is read first, because the cell is taken over even when the answer is false;
        // ClearData gives it back to the other pair.
        grid[cell.X + (gridWidth * cell.Y)] = id;
        foreach (Level304ConnectionData other in connectionDatas)
        {
            if (other.id != id && (old == other.id || other.IsStartContainsPoint(cell) || other.IsGoalContainsPoint(cell)))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Erases a pair's line. What it had painted over of other lines comes back.</summary>
    public void ClearData(Level304ConnectionData pair)
    {
        if (pair.data.Count > 0)
        {
            Paint(pair, default, 0);
            // Has to come before the repainting: the loop takes in this pair too and would draw
            // its line again from its lists.
            pair.ClearData();
            connectionDatas.ForEach(other => Paint(other, other.lineColor, other.id));
        }
    }

    /// <summary>
    /// Wipes the texture only; the grid and the pairs' records stay.
    /// </summary>
    public void ClearDrawing() => tex.Fill(default);

    public bool CheckComplete()
    {
        foreach (Level304ConnectionData pair in connectionDatas.Where(pair => !pair.IsConnected))
        {
            pair.IsConnected = CheckConnect(pair);
            pair.startOrb.SetHighlight(pair.IsConnected);
            pair.goalOrb.SetHighlight(pair.IsConnected);
            if (pair.IsConnected)
            {
                GameController.Instance.VibrationNope();
            }
        }

        return connectionDatas.TrueForAll(pair => pair.IsConnected);
    }

    /// <summary>Whether the pair's cells lead from its orb to its ring, also across corners.</summary>
    public bool CheckConnect(Level304ConnectionData pair)
    {
        // Searches from the start cells through neighbours that carry the pair's id until it meets
        // a goal cell. The set lets a neighbour onto the stack only once, so the search also ends
        // on a line that loops.
        List<Cell> goals = pair.goalPoints();
        Stack<Cell> open = new(pair.startPoints());
        HashSet<Cell> seen = [.. open];
        while (open.TryPop(out Cell cell))
        {
            if (goals.Contains(cell))
            {
                return true;
            }

            for (int i = 0; i < 9; i++)
            {
                // Runs over the 3 by 3 block: i = 0 gives (-1, -1), i = 5 gives (0, 1), and i = 4
                // the cell itself, which has been seen.
                Cell next = cell + new Cell((i / 3) - 1, (i % 3) - 1);
                if (IdAt(next) == pair.id && seen.Add(next))
                {
                    open.Push(next);
                }
            }
        }

        return false;
    }

    protected override void StartStep()
    {
        base.StartStep();
        sr = Get<SpriteRenderer>()!;
        sr.Sprite = tex = new Painting(width, height, PixelsPerUnit);
        foreach (Level304ConnectionData pair in connectionDatas)
        {
            (pair.startPoint, pair.startRadius) = CircleOf(pair.startOrb.col);
            (pair.goalPoint, pair.goalRadius) = CircleOf(pair.goalOrb.col);
            pair.data.Capacity = LinePixels;
        }

        (drawRangeCenter, drawRangeRadius) = CircleOf(drawRange);
        brush = [.. Enumerable.Range(0, brushSize * brushSize).Select(i => Level304ConnectionData.IsInCircle(BrushOffset(i), default, brushSize / 2))];
    }

    protected override void FrameStep()
    {
        if (isFinished || level.disableInput)
        {
            return;
        }

        switch (InputManager.Instance.State)
        {
            case InputManager.TouchState.Down:
                BeginLine(PointToPixel(TouchPosition()));
                break;
            case InputManager.TouchState.Move when selectConnectionData is { } pair:
                ContinueLine(pair, PointToPixel(TouchPosition()));
                break;
            case not InputManager.TouchState.Move when isTouched: // he may have lifted the finger during a pause
                (selectConnectionData, isTouched) = (null, false);
                isFinished = CheckComplete();
                if (isFinished)
                {
                    controller.Complete();
                }

                break;
        }
    }

    private void BeginLine(Cell pixel)
    {
        (isTouched, isGoalReached, hasLeftRange, lastPoint) = (true, false, false, pixel);
        Cell cell = PixelToGrid(pixel);
        selectConnectionData = connectionDatas.Find(pair => pair.IsStartContainsPoint(cell));
        if (selectConnectionData is { } selected)
        {
            selected.startOrb.SetHighlight(true);
            selected.goalOrb.SetHighlight(false);
            // Clearing comes first, or it would erase the stamp that starts the new line.
            ClearData(selected);
            Draw(pixel);
            // Forgets a range miss of the first stamp, or a later crossing would be announced as
            // "Outside".
            hasLeftRange = false;
            level.PlaySEInList("DrawStart");
        }
        else if (connectionDatas.Exists(pair => pair.IsGoalContainsPoint(cell)))
        {
            level.Announce("Backwards");
        }
    }

    private void ContinueLine(Level304ConnectionData pair, Cell pixel)
    {
        // Returns without moving lastPoint, so small movements add up until the finger enters
        // another cell.
        if (PixelToGrid(pixel) == PixelToGrid(lastPoint))
        {
            return;
        }

        // The single & makes both run, so the gap is filled even when the stamp under the finger
        // is refused. Reaching the goal is tested first below and wins over a refused stamp.
        bool isAllowed = Draw(pixel) & FillGap(pixel);
        lastPoint = pixel;
        if (isGoalReached)
        {
            pair.goalOrb.SetHighlight(true);
            selectConnectionData = null;
            level.PlaySEInList("Connected");
            level.Announce("Linked");
        }
        else if (!isAllowed)
        {
            pair.startOrb.SetHighlight(false);
            ClearData(pair);
            selectConnectionData = null;
            spark.Transform.Position = TouchPosition();
            spark.Active = true;
            level.PlaySEInList("Cancel");
            level.Announce(hasLeftRange ? "Outside" : "Crossed");
        }
    }

    /// <summary>Stamps the way back from the finger to its last point. Returns false if any stamp breaks a rule.</summary>
    private bool FillGap(Cell pixel)
    {
        // With a unit direction and a detailLength of 10, going from (130, 50) back to a lastPoint
        // of (100, 50) stamps at x = 120 and 110 and stops at 100.
        Vector2 way = new Vector2(lastPoint.X - pixel.X, lastPoint.Y - pixel.Y).Direction();
        bool isAllowed = true;
        for (int i = 1; i <= MaxGapStamps; i++)
        {
            Vector2 step = way * detailLength * i;
            Cell stamp = new((int)(pixel.X + step.X), (int)(pixel.Y + step.Y));
            // Cutting to whole pixels can step over lastPoint, so the loop also ends once the
            // stamp has reached or passed it on both axes.
            bool isPast = (way.X >= 0) == (stamp.X >= lastPoint.X) && (way.Y >= 0) == (stamp.Y >= lastPoint.Y);
            if (stamp == pixel || stamp == lastPoint || isPast)
            {
                break;
            }

            isAllowed &= Draw(stamp);
        }

        return isAllowed;
    }

    private void Paint(Level304ConnectionData pair, Color color, int id)
    {
        foreach (Cell pixel in pair.data)
        {
            tex[pixel.X, pixel.Y] = color;
        }

        foreach (Cell cell in pair.gridPoints)
        {
            grid[cell.X + (gridWidth * cell.Y)] = id;
        }
    }

    /// <summary>
    /// Maps a brush index to an offset from the stamp's centre, row by row: with a brushSize of 5,
    /// index 7 gives (2 - 2, 1 - 2) = (0, -1).
    /// </summary>
    private Cell BrushOffset(int index) => new((index % brushSize) - (brushSize / 2), (index / brushSize) - (brushSize / 2));

    private Cell CellOf(Vector3 point) => PixelToGrid(PointToPixel(point));

    /// <summary>
    /// The radius is in whole cells, cut down: a collider 3 units wide, at 100 pixels per unit and
    /// 5 pixels per cell, gives 1.5 * 100 / 5 = 30.
    /// </summary>
    private (Cell Center, int Radius) CircleOf(CircleCollider circle) =>
        (CellOf(circle.Transform.Position), (int)(circle.Area.Size.X / 2 * PixelsPerUnit / checkGridSize));
}
