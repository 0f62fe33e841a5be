using Quorvik.Engine;

namespace Tamsel;

/// <summary>A <see cref="RotationMaze"/> whose scramble spares the tiles that the scene has turned. It announces "Turned" for each move.</summary>
public abstract class PresetRotationMaze : RotationMaze
{
    /// <summary>A spared tile draws its number too, so that the others do not depend on it.</summary>
    public override void InitRandom()
    {
        RandomEx chance = new(randomSeed);
        foreach (RotationMazeTile tile in tiles)
        {
            int drawn = chance.Range(0, 4) * 90;
            tile.SetRatation(tile.rot != 0 ? tile.rot : drawn);
        }
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (GetTile(PointToGrid(touchPt)) is not null)
        {
            level.Announce("Turned");
        }
    }
}
