/*
 * Shows how far the pipes are joined, at the start and at each CheckComplete. CoFlow takes the
 * path from Follow, dries the tiles off it, fills those on it in order, and then starts the
 * fountain or places the leak. Input is locked meanwhile and given back only after a leak.
 */
namespace Tamsel;

/// <summary>Water that runs as far as the pipes fit and drips out there, announcing "Leaking", until it reaches the fountain.</summary>
public sealed class Level16TileGameController : TileGameController
{
    private const float GulpTime = 0.12f;

    /// <summary>Its action 0 wins the level.</summary>
    public Unit fountain = null!;

    /// <summary>The drops at the open end.</summary>
    public SceneObject leak = null!;

    protected override void StartStep() => CheckComplete();

    protected override void CheckComplete() => StartRoutine(CoFlow());

    private static SceneObject WaterIn(Tile tile) => tile.Object.FindBelow("Water")!;

    private IEnumerator CoFlow()
    {
        GameController.Instance.level.SetInputState(false);
        bool isJoined = Follow(GoalTile, out List<Tile> path);
        leak.Active = false;
        foreach (Tile tile in tiles.Where(tile => tile.type != Tile.Type.None && !path.Contains(tile)))
        {
            WaterIn(tile).Active = false;
        }

        (Cell end, Common.Dir dir) = (startTile, startDir);
        foreach (Tile tile in path)
        {
            // Tiles still wet from the last run cost no time; five new ones take 0.6 seconds.
            if (!WaterIn(tile).Active)
            {
                WaterIn(tile).Active = true;
                GameController.Instance.level.PlaySEInList("Gulp");
                yield return GulpTime;
            }

            (end, dir) = (tile.pos, tile.ExitDir(dir));
        }

        if (isJoined)
        {
            fountain.StartAction(0, null);
            yield break;
        }

        // Halfway between the last tile and the cell its exit points to; with an empty path,
        // startTile and startDir serve instead.
        leak.Transform.LocalPosition = (TilePosToCoordinate(end) + TilePosToCoordinate(end + Common.DirToVec(dir))) / 2;
        leak.Active = true;
        GameController.Instance.level.Announce("Leaking");
        GameController.Instance.level.SetInputState(true);
    }
}
