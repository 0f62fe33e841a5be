namespace Tamsel;

/// <summary>A book in the room, which a tap opens.</summary>
public sealed class Level182Pointer : Unit
{
    public int id;
    public Level182Book book = null!;

    public override bool Detect()
    {
        book.Show(id);
        return true;
    }
}
