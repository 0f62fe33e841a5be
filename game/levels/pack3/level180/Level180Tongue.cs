namespace Tamsel;

/// <summary>Bocco's tongue, which stretches while the finger moves down and snaps back when it is let go too early.</summary>
public sealed class Level180Tongue : DragAndDropUnit
{
    /// <summary>Its scale at rest, and when it comes off.</summary>
    public Vector2 scaleYRange;
    public float dragRatio;
    public Level180Bocco bocco = null!;

    private Vector3 lastPt;
    private bool isPulled;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPt = point;
        bocco.StartPullTongue();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float length = Transform.LocalScale.Y + (MathF.Max(0, lastPt.Y - point.Y) * dragRatio);
        lastPt = point;
        Transform.LocalScale = new Vector3(1, Math.Clamp(length, scaleYRange.X, scaleYRange.Y), 1);
        return isPulled = length >= scaleYRange.Y;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        bocco.EndPullTongue(isPulled);
        if (!isPulled)
        {
            Transform.LocalScale = new Vector3(1, scaleYRange.X, 1);
            SoundManager.Instance.PlaySE("Reset");
        }
    }
}
