namespace Tamsel;

/// <summary>The mended lamp switch lights the line to the door.</summary>
public sealed class Level193Controller : DoorPuzzleController
{
    public SceneObject puzzleFixed = null!;
    public SceneObject puzzleScattered = null!;
    public MineTorchLine line = null!;

    public override void Complete(float doorTime)
    {
        (puzzleFixed.Active, puzzleScattered.Active) = (true, false);
        line.OnConnect();
        base.Complete(1);
    }
}
