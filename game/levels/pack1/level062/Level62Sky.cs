namespace Tamsel;

/// <summary>The night sky. A finger that begins on a star draws a constellation; any other one turns the sky.</summary>
public class Level62Sky : LineDrawer
{
    /// <summary>No constellation has a line that long, so a finger that gets there means the sky.</summary>
    private const float LongestLine = 4;

    public Level62Gate gate = null!;

    /// <summary>Plays "Open", or "Wrong" after another drawing.</summary>
    public SimpleAnimationController doorAnim = null!;
    public Transform sky = null!;

    /// <summary>The stars of the constellation, which may be drawn from either end.</summary>
    public List<int> AnswerIds = [];

    private readonly SkyDial dial = new();
    private bool isDrawingLine;

    private bool IsAnswer => currentSnapPoints.ConvertAll(star => star.id) is var ids
        && (ids.SequenceEqual(AnswerIds) || Enumerable.Reverse(ids).SequenceEqual(AnswerIds));

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dial.Grab(point);
        isDrawingLine = points.Count > 0;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (isDrawingLine && points.Count == 1 && Vector2.Distance(points[0].AsVector2(), point.AsVector2()) > LongestLine)
        {
            isDrawingLine = false;
            ClearLine();
            dial.Grab(point);
        }

        if (!isDrawingLine)
        {
            dial.Turn(sky, point);
            return false;
        }

        // the end of the drag opens the gate
        return base.UpdateDrag(point, offset) || IsAnswer;
    }

    public override void EndDrag()
    {
        if (level.IsFinished || !isDrawingLine)
        {
            return;
        }

        base.EndDrag();
        if (IsAnswer)
        {
            Complete();
        }
        else if (points.Count > 2)
        {
            doorAnim.PlayAnimSimple("Wrong", isHandleInputState: false);
        }
    }

    private void Complete()
    {
        PlaySound("Solved");
        GameController.Instance.VibrationNope();
        level.SetInputState(false);
        doorAnim.PlayAnim("Open", level.Complete);
        gate.Complete();
    }
}
