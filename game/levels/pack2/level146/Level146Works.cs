namespace Tamsel;

/// <summary>Tiles of clockwork that show how far the drive gets: each one that it reaches plays "Driven". At a rotation of 0 a straight tile
/// joins left and right, and a corner top and right. It announces "Further" or "Shorter" when a turn changes that.</summary>
public sealed class Level146Works : RotationMaze
{
    /// <summary>The cell into which the drive comes from below.</summary>
    public Cell inlet;

    /// <summary>The sides of a tile, clockwise from the top.</summary>
    private static readonly Cell[] Sides = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    private List<RotationMazeTile> driven = [];

    protected override void StartStep()
    {
        base.StartStep();
        ShowDrive();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        int before = driven.Count;
        ShowDrive();
        if (driven.Count != before)
        {
            level.Announce(driven.Count > before ? "Further" : "Shorter");
        }
    }

    /// <summary>The side by which a drive that comes in by <paramref name="side"/> leaves, or null if it finds no wheel there.</summary>
    private static Cell? Exit(RotationMazeTile tile, Cell side)
    {
        int turns = tile.rot / 90;
        (Cell one, Cell other) = (Sides[(turns + 1) % 4], Sides[(turns + (tile.id == 0 ? 0 : 3)) % 4]);
        return side == one ? other : side == other ? one : null;
    }

    private List<RotationMazeTile> FollowDrive()
    {
        List<RotationMazeTile> reached = [];
        (Cell pos, Cell side) = (inlet, Sides[2]);
        while (GetTile(pos) is { } tile && Exit(tile, side) is { } exit)
        {
            reached.Add(tile);
            (pos, side) = (pos + exit, default(Cell) - exit);
        }

        return reached;
    }

    private void ShowDrive()
    {
        List<RotationMazeTile> now = FollowDrive();
        foreach (RotationMazeTile tile in tiles.Where(tile => now.Contains(tile) != driven.Contains(tile)))
        {
            tile.Get<ClipPlayer>()!.Play(now.Contains(tile) ? "Driven" : "Default");
        }

        driven = now;
    }
}
