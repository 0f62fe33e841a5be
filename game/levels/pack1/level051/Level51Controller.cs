namespace Tamsel;

/// <summary>The tall scene, which a finger on its background scrolls. Left alone, it eases to the height at which the mage last rested.</summary>
public sealed class Level51Controller : MultiTouchUnit
{
    public Level51Mage mage = null!;
    public MultiTouchDraggingUnit cloud = null!;

    /// <summary>The lowest and the highest y of this object.</summary>
    public Vector2 scrollRange;

    /// <summary>Unseen walls, which are put beside the screen.</summary>
    public SpriteRenderer WallL = null!;
    public SpriteRenderer WallR = null!;

    /// <summary>The share of the remaining way that the view goes in a frame.</summary>
    private const float Easing = 0.2f;

    private Vector3 lastTouchPoint;

    private float Scroll
    {
        get => Transform.Position.Y;
        set => Transform.Position = Transform.Position with { Y = Math.Clamp(value, scrollRange.X, scrollRange.Y) };
    }

    public override void Init(Level level)
    {
        base.Init(level);
        WallController.Place(WallL.Transform, -1);
        WallController.Place(WallR.Transform, 1);
    }

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (mage.col!.Bounds.Contains(point) || cloud.col!.Bounds.Contains(point))
        {
            activeFingerIds.Remove(fingerId);
        }
        else if (Follow(fingerId))
        {
            lastTouchPoint = point;
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        bool isAdopted = currentFingerId == None;
        if (Follow(fingerId))
        {
            Scroll += isAdopted ? 0 : point.Y - lastTouchPoint.Y;
            lastTouchPoint = point;
        }
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        float toRest = -MathF.Max(mage.FixedPositionY, 0) - Scroll;
        float toMage = -MathF.Max(mage.Place.Y, 0) - Scroll;

        // The view never moves away from the mage.
        if (currentFingerId == None && toRest * toMage >= 0)
        {
            Scroll += toRest * Easing;
        }
    }
}
