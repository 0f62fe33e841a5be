namespace Tamsel;

/// <summary>A lantern whose light is a mask. A finger that rests on it turns the light down; left alone, the light grows back.</summary>
public sealed class Lantern : DragAndDropUnit
{
    /// <summary>Its scale is the size of the light.</summary>
    public SpriteMask mask = null!;
    public Vector2 maskSizeRange;

    /// <summary>Seconds from the largest light to the smallest.</summary>
    public float maskShrinkTime;

    /// <summary>Seconds from the smallest light to the largest.</summary>
    public float maskScaleTime;

    /// <summary>Up to this size the light counts as out.</summary>
    public float OffScale;

    private bool isForced;

    public bool IsOff => Size <= OffScale;

    private float Size
    {
        get => mask.Transform.LocalScale.X;
        set => mask.Transform.LocalScale = new Vector3(Math.Clamp(value, maskSizeRange.X, maskSizeRange.Y));
    }

    private float Span => maskSizeRange.Y - maskSizeRange.X;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Size -= Span * World.FrameTime / maskShrinkTime;
        return false;
    }

    public override void EndDrag() => IsDragging = false;

    /// <summary>Gives the full light, which from now on no longer grows by itself.</summary>
    public void ForceLight() => (isForced, Size) = (true, maskSizeRange.Y);

    public IEnumerator CoForceShrink(float time) => GameController.Instance.CoTimeAction(time, t => Size = maskSizeRange.Y - (Span * t));

    protected override void FrameStep()
    {
        if (!isForced && !IsDragging)
        {
            Size += Span * World.FrameTime / maskScaleTime;
        }
    }
}
