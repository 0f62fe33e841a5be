namespace Tamsel;

/// <summary>A hat that gives up the star when it is lifted off it.</summary>
public sealed class Level81StarHat : DragAndDropUnit
{
    public Star star = null!;
    public BoxCollider starCol = null!;

    /// <summary>The sparkle that marks the hiding place.</summary>
    public SceneObject starBlinking = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (!level.IsStarMode || IsIntersects(starCol))
        {
            return isOver;
        }

        starBlinking.Active = false;
        star.StartAction(0, null);
        return true;
    }
}
