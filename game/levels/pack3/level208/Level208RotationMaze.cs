namespace Tamsel;

/// <summary>The patches of the King's heart, which one seam must join. He weeps until most of them lie right, and then begins to hope.</summary>
public sealed class Level208RotationMaze : PresetRotationMaze
{
    public Level208Controller controller = null!;
    public ClipPlayer king = null!;

    private const float HopeShare = 0.7f;

    private bool isHoping;

    public override void Complete() => controller.Complete();

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (isHoping != tiles.Count(tile => tile.CheckAnswer()) >= tiles.Count * HopeShare)
        {
            isHoping = !isHoping;
            king.Play(isHoping ? "Hope" : "Lose");
        }
    }
}
