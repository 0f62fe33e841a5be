namespace Tamsel;

/// <summary>The gem of the header. It grows in the hand, and is small again when it goes back.</summary>
public sealed class Level246Gem : MansionDragGem
{
    public override void EndDrag()
    {
        base.EndDrag();
        if (Object.Parent != targetPosition)
        {
            PlayAnim("Default");
        }
    }
}
