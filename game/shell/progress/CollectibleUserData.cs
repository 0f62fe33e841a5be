namespace Tamsel;

/// <summary>Whether the player has found what a level hides. The saves hold these fields by name and in this order.</summary>
public abstract class CollectibleUserData
{
    public int level;
    public bool IsGet;
    public bool IsUseHint;
}
