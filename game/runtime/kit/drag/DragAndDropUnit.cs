namespace Tamsel;

/// <summary>A thing that a finger picks up, carries and puts down.</summary>
public class DragAndDropUnit : Unit
{
    /// <summary>Whether it returns to its start when its trigger does not accept the drop.</summary>
    public bool IsBackToPosition;

    /// <summary>Whether it hides each time it is put down.</summary>
    public bool isDefaultInactive;

    /// <summary>An offset from the finger while it is dragged, such as to keep it in sight.</summary>
    public Vector3 draggingOffset;

    /// <summary>An area that it cannot leave.</summary>
    public BoxCollider? restrictionArea;

    /// <summary>What is moved by less has only been tapped.</summary>
    private const float TapReach = 0.3f;

    public bool IsDragging { get; set; }

    /// <summary>Whether only its area limits it and not the screen, as in a level that is larger than that.</summary>
    protected virtual bool IsRoaming => false;

    public override void StartDrag(Vector3 point, Vector3 offset) => IsDragging = true;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = IsRoaming ? AdjustPosition(point + offset + draggingOffset) : Follow(point, offset);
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

    /// <summary>Slides a piece that no place has taken off those that it hides, so that none seems lost.</summary>
    public void Uncover(IEnumerable<Unit> others) => Transform.Position +=
        Aside.Way(Zones(this), others.Where(other => other != this && other.Object.Active).Select(Zones));

    /// <summary>The nearest position inside <see cref="restrictionArea"/>.</summary>
    public virtual Vector3 AdjustPosition(Vector3 pos) => AdjustPosition(pos, restrictionArea);

    /// <summary>Whether it is still so near to where it was taken that it has only been tapped.</summary>
    protected bool IsTapped(Vector3 takenAt) => Vector3.Distance(Transform.LocalPosition, takenAt) < TapReach;

    /// <summary>The position to which the finger drags it, limited to the screen and its area.</summary>
    protected Vector3 Follow(Vector3 point, Vector3 offset)
    {
        Vector3 target = level.AdjustPosition(this, point + offset + draggingOffset);
        return restrictionArea is null ? target : AdjustPosition(target);
    }

    private static IEnumerable<Collider> Zones(Unit unit) => unit.Object.Components.OfType<Collider>();
}
