namespace Tamsel;

/// <summary>The tongue under the mask. Pulled to the left, it draws Nisroch out of his costume.</summary>
public sealed class Level180NisrochTongue : DragAndDropUnit
{
    /// <summary>Its scale at rest, and when he comes out.</summary>
    public Vector2 scaleXRange;
    public float dragRatio;
    public Level180Bocco bocco = null!;

    private Vector3 lastPt;
    private bool isPulled;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPt = point;
        bocco.StartPullNisroch();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Stretch(Transform.LocalScale.X + (MathF.Max(0, lastPt.X - point.X) * dragRatio));
        lastPt = point;
        return isPulled = Transform.LocalScale.X >= scaleXRange.Y;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (isPulled)
        {
            bocco.ShowNisroch();
        }
        else
        {
            Stretch(scaleXRange.X);
            SoundManager.Instance.PlaySE("Reset");
        }
    }

    private void Stretch(float length) => Transform.LocalScale = new Vector3(Math.Clamp(length, scaleXRange.X, scaleXRange.Y), scaleXRange.X, 1);
}
