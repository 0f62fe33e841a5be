namespace Tamsel;

/// <summary>A thing that stands in the rising water. It can be lifted out until it is too deep.</summary>
public sealed class Level11WaterTarget : DragAndDropUnit
{
    /// <summary>The shares of the full rise at which the water reaches its feet and covers it.</summary>
    public float StartTimescale;
    public float EndTimeScale;

    /// <summary>How deep in the water it is too heavy: 0 is dry, 1 is under it.</summary>
    public float DragDisableRatio;

    /// <summary>The floor.</summary>
    public float MinDragY;

    private float currentRatio;

    /// <param name="progress">The share of the full rise.</param>
    public void UpdateFader(float progress)
    {
        currentRatio = (progress - StartTimescale) / (EndTimeScale - StartTimescale);
        if (IsDragging)
        {
            SetFader(0);
        }
        else if (currentRatio is > 0 and < 1)
        {
            SetFader(currentRatio);
        }
    }

    /// <summary>A figure kicks as long as it hangs in the air.</summary>
    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        PlayAnimIfAny("Fall");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (currentRatio >= DragDisableRatio)
        {
            return true;
        }

        base.UpdateDrag(point, offset);
        Transform.Position = AdjustPosition(Transform.Position);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        PlayAnim("Default");
    }

    public override Vector3 AdjustPosition(Vector3 pos) => pos with { Y = MathF.Max(pos.Y, MinDragY - rect.Min.Y) };
}
