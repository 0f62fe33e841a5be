namespace Tamsel;

/// <summary>The monkey on the ground. Dropped on the archer, he becomes the next arrow.</summary>
public sealed class Level102Monkey : DragAndDropUnit
{
    /// <summary>The empty-handed archer.</summary>
    public Level102Archer archer = null!;

    public override void EndDrag()
    {
        if (IsIntersects(archer.col!))
        {
            archer.SetMonkey();
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
        }
    }
}
