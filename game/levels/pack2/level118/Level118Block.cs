namespace Tamsel;

/// <summary>Something with a weight on a <see cref="Level118Balance"/>: a block, a plate or the mage. Its own place is the middle of its foot,
/// and its box lies on the physics layer "Unit".</summary>
public class Level118Block : DragAndDropUnit
{
    /// <summary>Where the next block stands on it.</summary>
    public Transform TopPosition = null!;

    public Level118Balance balance = null!;
    public int Weight;
    public bool IsMage;

    /// <summary>How far below a dropped block a stack is looked for: from above the hat of the mage, whom it passes.</summary>
    private const float DropHeight = 6.5f;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SortOrder(Common.DRAGGING_SPRITE_ORDER);
        balance.BlockMoved(this);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (HitObject() is not { } below || !balance.CheckOnPlate(this, below))
        {
            base.EndDrag();
            SortOrder(0);
            level.Announce("Aside");
        }
    }

    public void SortOrder(int order) => Painter.Renumber<SpriteRenderer>(Object, order);

    /// <summary>The highest block straight below it; the mage carries nothing.</summary>
    private Level118Block? HitObject() => World.RayAll(Transform.Position + new Vector3(0, 0.1f, 0), -Vector2.UnitY, DropHeight, "Unit").ToArray()
        .Select(hit => hit.Collider.Get<Level118Block>())
        .Where(block => block is { IsMage: false } && block != this)
        .MaxBy(block => block!.Transform.Position.Y);
}
