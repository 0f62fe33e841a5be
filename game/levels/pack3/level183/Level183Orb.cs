using Quorvik.Module;

namespace Tamsel;

/// <summary>The orb casts two beams on the map. Swiping over it sideways moves the first along the rows, and swiping up or down the second
/// along the columns. It is won when the finger lifts while they rest on the two answers.</summary>
public sealed class Level183Orb : DragAndDropUnit
{
    public List<LineRenderer> lines = [];

    /// <summary>The cell on which each beam ends.</summary>
    public List<Cell> lineTargetPos = [];
    public BoxCollider map = null!;

    /// <summary>Columns and rows of the map.</summary>
    public Cell gridNum;
    public List<Cell> answerPos = [];

    /// <summary>The mark at each beam's end, on an answer and elsewhere.</summary>
    public List<SceneObject> effectOn = [];
    public List<SceneObject> effectOff = [];

    /// <summary>The way of the finger for one cell.</summary>
    public float detectLen = 0.4f;

    private static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f);

    private Vector2 mapChipSize;
    private Vector3 lastTouchPoint;

    public Vector2 GridToPoint(Cell cell) => map.Bounds.Min.AsVector2() + (mapChipSize * new Vector2(cell.X + 0.5f, cell.Y + 0.5f));

    public bool CheckComplete() => answerPos.TrueForAll(lineTargetPos.Contains);

    public void UpdateLines()
    {
        for (int i = 0; i < lines.Count; i++)
        {
            (Vector3 end, bool isOn) = (new Vector3(GridToPoint(lineTargetPos[i]), 0), answerPos.Contains(lineTargetPos[i]));
            lines[i].SetPoints(Transform.Position, end);
            lines[i].EndColor = isOn ? Yellow : Color.White;
            lines[i].StartWidth = lines[i].EndWidth = isOn ? 0.2f : 0.1f;
            (effectOn[i].Active, effectOff[i].Active) = (isOn, !isOn);
            (isOn ? effectOn : effectOff)[i].Transform.Position = end;
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastTouchPoint = point;
        level.Announce("Touched");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 way = point - lastTouchPoint;
        int beam = MathF.Abs(way.X) > MathF.Abs(way.Y) ? 0 : 1;
        int steps = (int)(way[beam] / detectLen);
        if (steps != 0)
        {
            (lineTargetPos[beam], lastTouchPoint) = (Advance(lineTargetPos[beam], steps, isAlongRows: beam == 0), point);
            UpdateLines();
            bool isOn = answerPos.Contains(lineTargetPos[beam]);
            level.Announce(isOn ? "Found" : "Aimed");
            if (isOn)
            {
                GameController.Instance.SoundAndVibration("SwitchOn", Vibration.Mode.Peek);
            }
        }

        return false;
    }

    /// <summary>A pause counts as lifting the finger here, or the level would stay open with both beams on their answers.</summary>
    public override void EndDrag()
    {
        base.EndDrag();
        if (CheckComplete())
        {
            level.CompleteAfter("Solved");
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        mapChipSize = (map.Bounds.Max - map.Bounds.Min).AsVector2() / new Vector2(gridNum.X, gridNum.Y);
        UpdateLines();
    }

    /// <summary>At the end of a row or column the beam goes on in the next one, and after the last in the first.</summary>
    private Cell Advance(Cell cell, int steps, bool isAlongRows)
    {
        int count = gridNum.X * gridNum.Y;
        int index = (isAlongRows ? (cell.Y * gridNum.X) + cell.X : (cell.X * gridNum.Y) + cell.Y) + steps;
        index = ((index % count) + count) % count;
        return isAlongRows ? new Cell(index % gridNum.X, index / gridNum.X) : new Cell(index / gridNum.Y, index % gridNum.Y);
    }
}
