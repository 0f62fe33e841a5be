using Platform.Resources;

namespace Tamsel;

/// <summary>What the file of a tactics stage holds.</summary>
public sealed class TacticsGameStageData
{
    /// <summary>The longest side of a board that can be played.</summary>
    public const int MaxSide = 7;

    public Cell size;

    /// <summary>Is read by nothing.</summary>
    public int difficulty;

    /// <summary>One for each type.</summary>
    public List<TacticsPlayerData> players = [];
    public List<TacticsEnemyData> enemies = [];
    public List<TacticsObstacleData> obstacles = [];

    /// <summary>The start, and the position after each move.</summary>
    public List<TacticsGameState> solution = [];

    /// <param name="content">Where it lies.</param>
    /// <param name="id">The number of the file.</param>
    /// <exception cref="FormatException">It is missing or cannot be played.</exception>
    public static TacticsGameStageData Read(Content content, int id) =>
        StageFile.Read<TacticsGameStageData>(content, Common.TACTICSGAME_FILE_PATH + id, stage => stage.IsSound());

    /// <summary>The same, but what the editor has published on this machine comes before the game's own file.</summary>
    public static TacticsGameStageData Read(World world, int id) => PublishedFile(world, id) is var file && File.Exists(file)
        ? StageFile.Parse<TacticsGameStageData>(File.ReadAllText(file), file, stage => stage.IsSound())
        : Read(world.Content, id);

    /// <summary>Where the editor publishes a stage.</summary>
    public static string PublishedFile(World world, int id) =>
        Path.Combine(world.Device.ProgramFolder, "Resources", $"{Common.TACTICSGAME_FILE_PATH}{id}.json");

    /// <summary>The friend who moves in each step of the <see cref="solution"/>, on his tile.</summary>
    public IEnumerable<TacticsPlayerData> Moves() => solution.Skip(1).Select(step => step.players[step.LastMover]);

    public TacticsRules CreateRules() => new(size, obstacles);

    /// <summary>The first position: the friends wait in the order of their types, and each foe has all the hearts of his kind.</summary>
    public TacticsGameState CreateStart() => new()
    {
        players = [.. players.OrderBy(player => player.type).Select(player => new TacticsPlayerData { type = player.type, attack = player.attack })],
        enemies = [.. enemies.DistinctBy(enemy => enemy.pos).Select(enemy => TacticsEnemyData.Fresh(enemy.pos, enemy.id))],
    };

    /// <summary>The positions that the moves of <see cref="solution"/> lead to by the rules, up to the win or the first move that is not allowed.</summary>
    public List<TacticsGameState> Replay()
    {
        TacticsRules rules = CreateRules();
        List<TacticsGameState> states = [CreateStart()];
        foreach (TacticsPlayerData move in Moves())
        {
            int player = states[^1].players.FindIndex(each => each.type == move.type);
            if (states[^1].IsWon || !rules.CanPut(states[^1], player, move.pos))
            {
                break;
            }

            states.Add(rules.Put(states[^1], player, move.pos));
        }

        return states;
    }

    /// <summary>Whether the game can lay it out, and its solution wins it.</summary>
    public bool IsSound()
    {
        TacticsRules rules = CreateRules();
        return size is { X: > 0 and <= MaxSide, Y: > 0 and <= MaxSide }
            && players.DistinctBy(player => player.type).Count() == players.Count
            && players.TrueForAll(player => Enum.IsDefined(player.type) && (player.attack > 0 || player.IsPrincess))
            && enemies.Count > 0 && enemies.TrueForAll(enemy => enemy.id is > 0 and <= TacticsEnemyData.MaxHp && rules.IsFloor(enemy.pos))
            && obstacles.TrueForAll(obstacle => Enum.IsDefined(obstacle.type))
            && Moves().All(move => players.Exists(player => player.type == move.type))
            && Replay()[^1].IsWon;
    }
}
