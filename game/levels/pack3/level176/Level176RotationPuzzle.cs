namespace Tamsel;

/// <summary>The King's face, in pieces. He feels each turn: the scene answers it by the row, or with "RowMended".</summary>
public sealed class Level176RotationPuzzle : PresetRotationMaze
{
    public Level176Controller controller = null!;

    /// <summary>The state that answers a turn in each row, from the bottom up.</summary>
    public List<string> rowStates = [];

    public override void Complete() => controller.Complete();

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (GetTile(PointToGrid(touchPt)) is { Pos.Y: int row })
        {
            level.Announce(tiles.TrueForAll(tile => tile.Pos.Y != row || tile.CheckAnswer()) ? "RowMended" : rowStates[row]);
        }
    }
}
