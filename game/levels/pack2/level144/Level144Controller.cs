namespace Tamsel;

/// <summary>The door that a crossword opens.</summary>
public sealed class Level144Controller : PanelDoorController
{
    public CrosswordBoard board = null!;

    protected override bool IsSolved => board.IsComplete;
}
