namespace Tamsel;

/// <summary>A thing that a finger picks up, carries and puts down.</summary>
public class DragAndDropUnit : Unit
{
    /// <summary>Whether it goes home when nothing wants it where it is put down.</summary>
    public bool IsBackToPosition;

    /// <summary>Whether it hides each time it is put down.</summary>
    public bool isDefaultInactive;

    /// <summary>How far it is carried from where the finger has taken it.</summary>
    public Vector3 draggingOffset;

    /// <summary>What it cannot leave. The screen it never can.</summary>
    public BoxCollider? restrictionArea;

    public bool IsDragging { get; set; }

    public override void StartDrag(Vector3 point, Vector3 offset) => IsDragging = true;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = Follow(point, offset);
        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (!Detect() && IsBackToPosition)
        {
            BackToDefaultPosition();
            SoundManager.Instance.PlaySE("Reset");
        }

        if (isDefaultInactive)
        {
            Object.Active = false;
        }
    }

    /// <summary>The nearest place in its area.</summary>
    public virtual Vector3 AdjustPosition(Vector3 pos) => AdjustPosition(pos, restrictionArea);

    /// <summary>Where the finger wants it, as far as it can go there.</summary>
    protected Vector3 Follow(Vector3 point, Vector3 offset)
    {
        Vector3 target = level.AdjustPosition(this, point + offset + draggingOffset);
        return restrictionArea is null ? target : AdjustPosition(target);
    }
}
