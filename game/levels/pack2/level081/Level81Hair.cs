namespace Tamsel;

/// <summary>A wig. The level is won as soon as it is pulled clear of the head.</summary>
public sealed class Level81Hair : DragAndDropUnit
{
    /// <summary>The painted mouth, which goes with the wig.</summary>
    public SceneObject mouse = null!;
    public SceneObject ears = null!;

    /// <summary>The zone of the head that the wig must leave.</summary>
    public BoxCollider detectCol = null!;
    public SimpleAnimationController anim = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (!IsIntersects(detectCol))
        {
            Complete();
        }

        return isOver;
    }

    private void Complete()
    {
        PlaySound("Solved");
        mouse.Active = false;
        ears.Active = true;
        Object.Active = false;
        SetInputState(false);
        anim.PlayAnim("Complete", LevelComplete);
    }
}
