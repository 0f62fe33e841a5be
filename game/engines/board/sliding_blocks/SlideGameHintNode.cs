namespace Tamsel;

/// <summary>A block and a place for its lower left cell: where it begins, or where a move of the solution takes it.</summary>
public sealed class SlideGameHintNode
{
    public SlideGameTile tile = null!;
    public Cell targetPos;
}
