namespace Tamsel;

/// <summary>The hoe while it is carried, in place of the one at rest. Its blade breaks the barrel.</summary>
public class Level83Hoe : DragAndDropUnit
{
    public SceneObject hoeOriginal = null!;

    /// <summary>The blade; the handle breaks nothing.</summary>
    public BoxCollider tip = null!;

    /// <summary>Its object carries the <see cref="SimpleAnimationController"/> of the barrel.</summary>
    public BoxCollider barrelCol = null!;

    protected bool isComplete { get; set; }

    protected SimpleAnimationController BarrelAnim => barrelCol.Get<SimpleAnimationController>()!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        hoeOriginal.Active = false;
    }

    public override void EndDrag()
    {
        // Asked first, because the end of the drag may hide the hoe or send it home.
        bool isHit = !isComplete && tip.Bounds.Overlaps(barrelCol.Bounds);
        base.EndDrag();
        if (isHit)
        {
            Complete();
        }
        else
        {
            hoeOriginal.Active = true;
        }
    }

    protected virtual void Complete()
    {
        isComplete = true;
        SetInputState(false);
        BarrelAnim.PlayAnim("Complete", () =>
        {
            hoeOriginal.Active = true;
            LevelComplete();
        });
        Object.Active = false;
    }
}
