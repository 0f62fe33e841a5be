using Platform.Scene;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Makes the first draft of a tactics stage from a seed: it scatters holes and rocks, puts the friends on free tiles, and sets a foe
/// on each free tile that they strike, with as many hearts as it loses.</summary>
internal sealed class TacticsGameStageCreator
{
    private const int MaxHearts = 5;

    private readonly HashSet<Cell> taken = [];
    private readonly Dictionary<Cell, int> scores = [];
    private RandomEx randomEx = null!;
    private TacticsGameStageData stageData = null!;

    /// <summary>Where the friends of the last draft stood, in their order.</summary>
    public List<TacticsPlayerData> Placements { get; private set; } = [];

    /// <summary>All tiles, column by column.</summary>
    private IEnumerable<Cell> Cells =>
        Enumerable.Range(0, stageData.size.X * stageData.size.Y).Select(i => new Cell(i / stageData.size.Y, i % stageData.size.Y));

    public TacticsGameStageData Create(TacticsGameStageParams from) => Create(from.size, from.players, from.seed);

    /// <summary>A stage without a solution. The same values always give the same one.</summary>
    /// <exception cref="FormatException">The board has no room for all the friends.</exception>
    public TacticsGameStageData Create(Cell size, List<TacticsPlayerData> players, int seed)
    {
        (randomEx, stageData) = (new RandomEx(seed), new TacticsGameStageData { size = size, players = players });
        taken.Clear();
        scores.Clear();
        SetObstaclesRandom();
        PutPlayers();
        PutEnemies();
        return stageData;
    }

    private void SetObstaclesRandom()
    {
        for (int left = randomEx.Range(0, stageData.size.X * stageData.size.Y / 2); left > 0; left--)
        {
            TacticsObstacleData.Type type = randomEx.Range(0, 100) < 50 ? TacticsObstacleData.Type.Hole : TacticsObstacleData.Type.Rock;
            stageData.obstacles.Add(new TacticsObstacleData { type = type, pos = GetFreePos() });
            taken.Add(stageData.obstacles[^1].pos);
        }
    }

    /// <summary>Of a friend who is put down several times, only the last tile stays taken.</summary>
    private void PutPlayers()
    {
        TacticsRules rules = stageData.CreateRules();
        Placements = [.. stageData.players.SelectMany(player => Enumerable.Range(0, player.num).Select(_ => player.Copy()))];
        randomEx.Shuffle(Placements);
        foreach ((int i, TacticsPlayerData player) in Placements.Index())
        {
            player.pos = GetFreePos();
            foreach (Cell tile in rules.GetAttackPos(player.type, player.pos))
            {
                scores[tile] = scores.GetValueOrDefault(tile) + player.attack;
            }

            if (Placements.FindLastIndex(other => other.type == player.type) == i)
            {
                taken.Add(player.pos);
            }
        }
    }

    private void PutEnemies() => stageData.enemies.AddRange(Cells.Where(tile => !taken.Contains(tile) && scores.ContainsKey(tile))
        .Select(tile => TacticsEnemyData.Fresh(tile, Math.Min(scores[tile], MaxHearts))));

    private Cell GetFreePos()
    {
        List<Cell> free = [.. Cells.Where(tile => !taken.Contains(tile))];
        randomEx.Shuffle(free);
        return free.Count > 0 ? free[0] : throw new FormatException("the board is too small for its friends");
    }
}
