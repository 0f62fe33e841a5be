namespace Tamsel;

/// <summary>The fingers of a <see cref="GridMemoryGame"/>. It has a box over the grid.</summary>
public sealed class GridMemoryGameInput : MultiTouchUnit
{
    public GridMemoryGame game = null!;

    /// <summary>The finger that has pressed each tile last. It holds the tile wherever it slides, and no older finger can let that go.</summary>
    private readonly Dictionary<GridMemoryTile, int> holders = [];

    public override void TouchDown(int fingerId, Vector3 point)
    {
        base.TouchDown(fingerId, point);
        if (game.GetTile(game.PointToGrid((point - game.Transform.Position) / Transform.LocalScale.X)) is { } tile)
        {
            holders[tile] = fingerId;
            game.SelectTile(tile);
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        base.TouchUp(fingerId, point);
        if (holders.FirstOrDefault(holder => holder.Value == fingerId).Key is { } tile)
        {
            holders.Remove(tile);
            game.UnselectTile(tile);
        }
    }

    /// <summary>Fingers that a dialog takes away are no miss: their step begins again.</summary>
    public override void TouchUpAll()
    {
        base.TouchUpAll();
        holders.Clear();
        game.ClearSelection();
    }
}
