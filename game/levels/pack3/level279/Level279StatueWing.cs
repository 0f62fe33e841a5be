using Quorvik.Module;

namespace Tamsel;

/// <summary>A loose wing of the statue. Let go in its place, it stays there.</summary>
public sealed class Level279StatueWing : DragAndDropOrderUnit
{
    /// <summary>The wing's root, and its place on the body.</summary>
    public BoxCollider detectCol = null!;
    public BoxCollider targetCol = null!;

    /// <summary>Shown while it is held in its place.</summary>
    public SceneObject highlight = null!;
    public Level279Statue statue = null!;
    public bool isR;

    public bool IsFixToBody { get; private set; }

    /// <summary>Whether it was in its place in the last frame of its drag.</summary>
    public bool IsSetToBody { get; private set; }

    private Level279 Hall => (Level279)level;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Hall.StartDrag(isR);
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Pop);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        highlight.Active = IsSetToBody = targetCol.Bounds.Overlaps(detectCol.Bounds);
        return false;
    }

    public override void EndDrag()
    {
        if (!IsDragging)
        {
            return;
        }

        // A pause is no drop: the wing goes home.
        IsSetToBody &= !level.IsPausing;
        highlight.Active = IsDragging = false;
        Hall.EndDrag(this);
        if (!IsSetToBody)
        {
            base.EndDrag();
            return;
        }

        IsFixToBody = true;
        Transform.Position = targetCol.Transform.Position;
        Object.Parent = targetCol.Object.Parent;
        GameController.Instance.SortSprites(Object, defaultOrder);
        statue.CheckComplete(isR);
    }
}
