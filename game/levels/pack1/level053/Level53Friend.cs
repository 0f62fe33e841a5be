namespace Tamsel;

/// <summary>Gordon, Patrick or the Minister. The scene answers when one of them tries what only Abel can do.</summary>
public class Level53Friend : Level53Unit
{
    public BoxCollider cageCol = null!;
    public BoxCollider mirrorCol = null!;

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsIntersects(mirrorCol))
        {
            level.Announce("NotYou");
        }
        else if (IsIntersects(cageCol))
        {
            level.Announce("NeedsSword");
        }
    }
}
