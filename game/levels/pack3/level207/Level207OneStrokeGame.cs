namespace Tamsel;

/// <summary>The key that is drawn on the door of the inn.</summary>
public sealed class Level207OneStrokeGame : OneStrokeGame
{
    public DoorPuzzle doorPuzzle = null!;

    public override void Complete() => doorPuzzle.Complete(1);
}
