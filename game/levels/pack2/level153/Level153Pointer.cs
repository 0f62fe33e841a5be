namespace Tamsel;

/// <summary>A book on a shelf, which a tap opens.</summary>
public sealed class Level153Pointer : Unit
{
    /// <summary>1 is Simon's story, 2 the fish book, 3 the cookery book.</summary>
    public int id;
    public Level153Book book = null!;

    /// <summary>Outside this area it is out of reach.</summary>
    public BoxCollider detectRange = null!;

    public override bool Detect()
    {
        bool isInReach = detectRange.Bounds.Contains(Transform.Position);
        if (isInReach)
        {
            book.Show(id);
        }

        return isInReach;
    }
}
