namespace Tamsel;

/// <summary>A piece of road or pipe. A swipe pushes it towards the gap of its board.</summary>
public sealed class Tile : Unit
{
    /// <summary>Its cell on the board.</summary>
    public Cell pos;
    public Type type;

    /// <summary>What stands on it, for boards that care.</summary>
    public int id;

    /// <summary>How far a finger must go for a swipe.</summary>
    private const float slideDetectLen = 1;

    private Vector3 dragStartPoint;
    private bool isPushed;

    /// <summary>The sides that it joins: T is the top, R the right ... None is the gap.</summary>
    public enum Type
    {
        None,
        TB,
        LR,
        TR,
        BR,
        BL,
        TL,
    }

    internal TileGameController controller { get; set; } = null!;

    /// <summary>The way on for who comes in on the given way; None if there is no opening on that side.</summary>
    public Common.Dir ExitDir(Common.Dir enter) => (type, enter) switch
    {
        (Type.TB, Common.Dir.Top or Common.Dir.Bottom) or (Type.LR, Common.Dir.Left or Common.Dir.Right) => enter,
        (Type.TR, Common.Dir.Left) or (Type.TL, Common.Dir.Right) => Common.Dir.Top,
        (Type.TR, Common.Dir.Bottom) or (Type.BR, Common.Dir.Top) => Common.Dir.Right,
        (Type.BR, Common.Dir.Left) or (Type.BL, Common.Dir.Right) => Common.Dir.Bottom,
        (Type.BL, Common.Dir.Top) or (Type.TL, Common.Dir.Bottom) => Common.Dir.Left,
        _ => Common.Dir.None,
    };

    public override void StartDrag(Vector3 point, Vector3 offset) => (dragStartPoint, isPushed) = (point, false);

    /// <summary>It takes the longer way of the swipe, and lets go whether it can move or not.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        (float x, float y) = (point.X - dragStartPoint.X, point.Y - dragStartPoint.Y);
        bool isLevel = MathF.Abs(x) >= MathF.Abs(y);
        if (MathF.Abs(isLevel ? x : y) < slideDetectLen)
        {
            return false;
        }

        isPushed = controller.CheckSlide(this, isLevel ? (x < 0 ? Common.Dir.Left : Common.Dir.Right) : y < 0 ? Common.Dir.Bottom : Common.Dir.Top);
        return true;
    }

    /// <summary>What the scene makes of a touch answers whoever does not move it.</summary>
    public override void EndDrag()
    {
        if (!isPushed)
        {
            Detect();
        }
    }
}
