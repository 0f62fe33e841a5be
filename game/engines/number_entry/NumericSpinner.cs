namespace Tamsel;

/// <summary>The wheel of a combination lock: dragging up brings the next symbol in from below, and let go it settles on the nearest.
/// The template DigitSpinner has it wired.</summary>
public class NumericSpinner : DragAndDropUnit
{
    /// <summary>The symbols around the wheel.</summary>
    public List<Sprite> SpriteSources = [];

    /// <summary>From one row to the next.</summary>
    public float magin;

    /// <summary>The rows of the next, the current and the previous symbol, in <see cref="numContainer"/>.</summary>
    public List<SpriteRenderer> NumSprites = [];
    public SceneObject numContainer = null!;

    /// <summary>How far a finger moves for one row.</summary>
    public float detectLen = 2;
    public int CurrentIndex;

    /// <summary>Whether a tap turns it on by one.</summary>
    public bool IsTouchAndNext;

    private const float RowTime = 0.2f;

    /// <summary>A mouse slips a few pixels during a click.</summary>
    private const float TapLength = 0.25f;

    private Vector3 lastTouchPoint;
    private float moveLength;
    private bool isRollingOn;

    /// <summary>Called whenever it has settled, also on the same symbol.</summary>
    public Action? OnFixedAction { get; set; }

    public virtual int CurrentNum => CurrentIndex;

    protected bool IsMoving => IsDragging || IsSettling || isRollingOn;

    private bool IsSettling { get; set => IsInactive = field = value; }

    private float Scroll
    {
        get => numContainer.Transform.LocalPosition.Y;
        set => numContainer.Transform.LocalPosition = new Vector3(0, value, 0);
    }

    public virtual void OnFixed() => OnFixedAction?.Invoke();

    public void FixPos(bool isAnim)
    {
        UpdateSprites();
        if (isAnim)
        {
            StartRoutine(CoFixAnim());
        }
        else
        {
            Scroll = 0;
        }
    }

    public void UpdateSprites()
    {
        for (int row = 0; row < NumSprites.Count; row++)
        {
            NumSprites[row].Sprite = SpriteSources[IndexAfter(1 - row)];
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);

        // Quick taps all count: the next one cuts short the roll of the last.
        if (isRollingOn)
        {
            StopAllRoutines();
            ArriveAtNext();
        }

        (lastTouchPoint, moveLength) = (point, 0);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float dy = point.Y - lastTouchPoint.Y;
        lastTouchPoint = point;
        moveLength += MathF.Abs(dy);
        Scroll += magin * Math.Clamp(dy / detectLen, -1, 1);
        TurnBeyond(magin);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        TurnBeyond(magin / 2);
        StartRoutine(IsTouchAndNext && moveLength <= TapLength && !level.IsPausing ? CoForceNext() : CoFixAnim());
    }

    protected override void StartStep()
    {
        base.StartStep();
        FixPos(isAnim: false);
    }

    /// <summary>A close-up that is left while the wheel settles must not leave it stuck between two symbols.</summary>
    protected override void DisableStep()
    {
        if (IsSettling || isRollingOn)
        {
            StopAllRoutines();
            IsSettling = isRollingOn = false;
            Scroll = 0;
        }
    }

    private int IndexAfter(int steps) => (CurrentIndex + steps + SpriteSources.Count) % SpriteSources.Count;

    /// <summary>Makes the neighbour the current symbol once the rows have moved so far. On the screen they stay where they are.</summary>
    private void TurnBeyond(float distance)
    {
        if (MathF.Abs(Scroll) >= distance)
        {
            int step = MathF.Sign(Scroll);
            CurrentIndex = IndexAfter(step);
            Scroll -= step * magin;
            UpdateSprites();
        }
    }

    private IEnumerator CoFixAnim()
    {
        IsSettling = true;
        float from = Scroll;
        yield return GameController.Instance.CoTimeAction(MathF.Abs(from) / magin * RowTime, t => Scroll = from * (1 - MathF.Min(t, 1)));
        SoundManager.Instance.PlaySE("Switch2");
        IsSettling = false;
        OnFixed();
    }

    private IEnumerator CoForceNext()
    {
        isRollingOn = true;
        FixPos(isAnim: false);
        SoundManager.Instance.PlaySE("Switch2");
        yield return GameController.Instance.CoTimeAction(RowTime, t => Scroll = magin * MathF.Min(t, 1));
        ArriveAtNext();
        OnFixed();
    }

    private void ArriveAtNext()
    {
        isRollingOn = false;
        CurrentIndex = IndexAfter(1);
        FixPos(isAnim: false);
    }
}
