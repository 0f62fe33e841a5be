namespace Tamsel;

/// <summary>Shows what is under it while it is lifted, and wins the level when it is clear of the head.</summary>
public sealed class Level82Helmet : DragAndDropUnit
{
    /// <summary>The dark inside of the armour, seen only while the helmet is lifted.</summary>
    public SceneObject mask = null!;
    public SceneObject face = null!;

    /// <summary>The zone of the head that the helmet must leave.</summary>
    public BoxCollider detectCol = null!;
    public SimpleAnimationController anim = null!;

    private bool isComplete;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        mask.Active = face.Active = true;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (IsIntersects(detectCol))
        {
            return isOver;
        }

        Complete();
        return true;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        mask.Active = face.Active = isComplete;
    }

    private void Complete()
    {
        isComplete = true;
        PlaySound("Solved2");
        SetInputState(false);
        anim.PlayAnim("Complete", LevelComplete);
        Object.Active = false;
    }
}
