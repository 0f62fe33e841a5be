namespace Tamsel;

/// <summary>The patches of the King's heart, which one seam must join.</summary>
public sealed class Level208RotationMaze : PresetRotationMaze
{
    public Level208Controller controller = null!;

    public override void Complete() => controller.Complete();
}
