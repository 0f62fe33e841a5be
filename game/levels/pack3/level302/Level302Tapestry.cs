namespace Tamsel;

/// <summary>A tapestry before a window, which a finger rolls up.</summary>
public sealed class Level302Tapestry : DragAndDropUnit
{
    /// <summary>Hides the part of the cloth that is rolled up.</summary>
    public SpriteMask mask = null!;

    /// <summary>The roll at its lower end.</summary>
    public Transform back = null!;

    /// <summary>The local y when closed and when open.</summary>
    public Vector2 maskYRange;
    public Vector2 backYRange;
    public Vector2 colliderYRange;
    public float touchMoveLen = 3;
    public float OpenDetectPer = 0.5f;

    private float currentPer;
    private Vector3 lastPoint;

    public bool IsOpen => OpenDetectPer <= currentPer;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPoint = point;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 move = point - lastPoint;
        lastPoint = point;
        if (MathF.Abs(move.X) <= MathF.Abs(move.Y))
        {
            currentPer = Math.Clamp(currentPer + (move.Y / touchMoveLen), 0, 1);
            mask.Transform.LocalPosition = mask.Transform.LocalPosition with { Y = HeightIn(maskYRange) };
            back.LocalPosition = back.LocalPosition with { Y = HeightIn(backYRange) };
            col!.Offset = col.Offset.GetValueOrDefault() with { Y = HeightIn(colliderYRange) };
        }

        return false;
    }

    private float HeightIn(Vector2 range) => float.Lerp(range.X, range.Y, currentPer);
}
