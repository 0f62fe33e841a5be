namespace Tamsel;

/// <summary>A thing that a finger slides to and fro along a line: a curtain, a drawer, a gate.</summary>
public class SlidingUnit : Unit
{
    public Dir dir;

    /// <summary>The limits of its slide, relative to its start position.</summary>
    public float minDistance = -2;
    public float maxDistance = 2;

    /// <summary>How far it moves when the finger moves by 1.</summary>
    public float dragRatio = 0.5f;

    /// <summary>How far the finger must move before it follows.</summary>
    public float dragStartLength;

    /// <summary>Whether <see cref="dragStartLength"/> applies to the first drag only. A vertical unit needs it in every drag.</summary>
    public bool IsStartLengthOnce;

    /// <summary>What is heard while it moves, such as a stone's scraping.</summary>
    public string slideSound = "";

    /// <summary>A frame's way below this is only a finger's trembling.</summary>
    private const float Creep = 0.03f;

    private bool isDragStarted;
    private bool isMoved;

    public enum Dir
    {
        Horizontal,
        Vertical,
    }

    public bool IsDragging { get; set; }

    /// <summary>Where the finger was when the unit last followed it.</summary>
    protected Vector3 lastPoint { get; set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        lastPoint = point;
        isDragStarted = dragStartLength <= 0;
        IsDragging = true;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        int axis = (int)dir;
        float way = point[axis] - lastPoint[axis];
        if (isDragStarted)
        {
            Vector3 place = Transform.LocalPosition;
            float before = place[axis];
            place[axis] = Limit(before + (way * dragRatio), axis);
            Transform.LocalPosition = place;
            lastPoint = point;
            if (MathF.Abs(place[axis] - before) > Creep)
            {
                SoundManager.Instance.KeepSEPlaying(slideSound);
            }
        }
        else if (MathF.Abs(way) >= dragStartLength || (IsStartLengthOnce && isMoved))
        {
            lastPoint = point;
            isDragStarted = true;
            isMoved = dir == Dir.Horizontal;
        }

        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        Detect();
    }

    /// <summary>The nearest position within the limits of a horizontal slide. Its parent must be at the world's origin.</summary>
    public Vector3 AdjustPosition(Vector3 pos) => pos with { X = Limit(pos.X, 0) };

    public void SetAdjustedPosition(Vector3 pos) => Transform.Position = AdjustPosition(pos);

    private float Limit(float place, int axis) =>
        MathF.Min(MathF.Max(place, defaultPos[axis] + minDistance), defaultPos[axis] + maxDistance);
}
