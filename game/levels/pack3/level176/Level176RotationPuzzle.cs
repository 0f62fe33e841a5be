namespace Tamsel;

/// <summary>The King's face, in pieces.</summary>
public sealed class Level176RotationPuzzle : PresetRotationMaze
{
    public Level176Controller controller = null!;

    public override void Complete() => controller.Complete();
}
