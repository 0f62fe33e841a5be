namespace Tamsel;

/// <summary>The stick or the book, afloat until it is dropped on the mage. A tap opens the book in the water too.</summary>
public sealed class Level36FloatingItem : FloatingUnit
{
    public Level36Mage mage = null!;
    public Type type;
    public PopupUnit? page;

    public enum Type
    {
        Stick,
        Book,
    }

    public override void EndDrag()
    {
        bool isTapped = IsTapped(defaultPos);
        base.EndDrag();
        if (IsIntersects(mage.col!))
        {
            mage.OnItem(this);
            Object.Active = false;
        }
        else if (isTapped)
        {
            page?.StartAction(0, this);
        }
    }
}
