namespace Tamsel;

/// <summary>The sword in the King's hand, or its twin that follows the finger in its place.</summary>
public sealed class Level259Sword : DragAndDropUnit
{
    public bool IsDragSword;
    public SpriteRenderer sr = null!;

    /// <summary>What the King holds before and after it is taken.</summary>
    public Sprite swordOn = null!;
    public Sprite swordOff = null!;

    /// <summary>The other sword.</summary>
    public Level259Sword dragSword = null!;
    public BoxCollider princessCol = null!;
    public Level259Controller controller = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        if (IsDragSword)
        {
            base.StartDrag(point, offset);
            return;
        }

        dragSword.Object.Active = true;
        level.ForceStartDrag(dragSword);
        Show(swordOff);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!IsDragSword)
        {
            return;
        }

        if (!level.IsPausing && IsIntersects(princessCol))
        {
            controller.Complete();
        }
        else
        {
            dragSword.Show(dragSword.swordOn);
        }

        Object.Active = false;
    }

    private void Show(Sprite picture)
    {
        sr.Sprite = picture;
        level.PlaySEInList("SwordTap");
    }
}
