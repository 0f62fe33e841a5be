namespace Tamsel;

/// <summary>The stick or the book, afloat until it is dropped on the mage.</summary>
public sealed class Level36FloatingItem : FloatingUnit
{
    public Level36Mage mage = null!;
    public Type type;

    public enum Type
    {
        Stick,
        Book,
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsIntersects(mage.col!))
        {
            mage.OnItem(this);
            Object.Active = false;
        }
    }
}
