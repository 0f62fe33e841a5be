namespace Tamsel;

/// <summary>A unit that is rubbed: ivy, a cloud, a dull mirror. One rub is counted each time the finger reverses after it has been over the unit,
/// and for each further stroke that begins on it, since the hand has come back through the air. With the interaction None it reads the finger
/// itself, and strokes may also begin beside it.</summary>
public class RubbingUnit : Unit
{
    private const float MIN_DETECT_LEN = 0.1f;

    /// <summary>How many rubs it takes.</summary>
    public int rubCount = 10;

    /// <summary>Whether it becomes inactive after <see cref="rubCount"/> rubs. Otherwise the count starts again.</summary>
    public bool isOnce;

    private Vector3 lastPoint;
    private Vector3 lastVec;
    private bool isContentPoint;
    private bool isNewStroke;
    private bool isDragging;

    /// <summary>The rubs so far. They stay when the finger is lifted.</summary>
    public int currentRubCount { get; protected set; }

    protected override bool IsTouchable => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        lastPoint = point;
        isContentPoint = false;
        isNewStroke = lastVec != Vector3.Zero;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        isContentPoint |= col!.Bounds.Contains(point);
        Vector3 vec = point - lastPoint;
        if (vec.Length() < MIN_DETECT_LEN)
        {
            return false;
        }

        bool isTurned = isNewStroke || Vector3.Dot(vec, lastVec) < 0;
        (lastPoint, lastVec, isNewStroke) = (point, vec, false);
        if (!isTurned || !isContentPoint)
        {
            return false;
        }

        isContentPoint = false;
        currentRubCount++;
        SoundManager.Instance.PlaySE("Rub");
        return currentRubCount >= rubCount;
    }

    public override void EndDrag()
    {
        if (currentRubCount >= rubCount)
        {
            IsInactive |= isOnce;
            currentRubCount = isOnce ? currentRubCount : 0;
            Detect();
        }
    }

    protected override void FrameStep()
    {
        if (interaction != Interaction.None)
        {
            return;
        }

        InputManager input = InputManager.Instance;
        bool isOver = IsInactive || level.disableInput || input.State == InputManager.TouchState.Up;
        if (!isOver && input.State == InputManager.TouchState.Down)
        {
            isDragging = true;
            StartDrag(input.WorldTouchPosition, Vector3.Zero);
        }
        else if (isDragging && (isOver || (input.State == InputManager.TouchState.Move && UpdateDrag(input.WorldTouchPosition, Vector3.Zero))))
        {
            isDragging = false;
            EndDrag();
        }
    }
}
