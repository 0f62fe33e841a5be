using System.Text.Json.Serialization;

namespace Tamsel;

/// <summary>A position of the lane defence at the start of a turn: a step of undo, of the solver's search or of a stored solution.</summary>
public sealed class DefenseGameState
{
    public int turn;
    public List<DefenseGameEnemyData> enemies = [];
    public List<DefenseGamePlayerData> players = [];

    /// <summary>How often the next laser has been charged.</summary>
    public int laserSpawnStep;

    public DefenseGameState()
    {
    }

    /// <summary>The same board one turn later, with records of its own.</summary>
    public DefenseGameState(DefenseGameState prev)
    {
        (this.prev, laserSpawnStep) = (prev, prev.laserSpawnStep);
        Init(prev.turn + 1, prev.enemies, prev.players);
    }

    [JsonIgnore]
    public DefenseGameState? prev { get; }

    /// <summary>1 if the move that led here has brought a cannon or taken one out of its slot. The solver tries such positions first.</summary>
    [JsonIgnore]
    public int aiScore { get; set; }

    /// <summary>Whether the reserve slot is empty.</summary>
    public bool IsFreeCreate1 => GetPlayer(DefenseGamePlayerData.ReserveSlot) is null;

    /// <summary>Whether the laser slot is empty.</summary>
    public bool IsFreeCreate2 => GetPlayer(DefenseGamePlayerData.LaserSlot) is null;

    public void Init(int turn, List<DefenseGameEnemyData> enemies, List<DefenseGamePlayerData> players) =>
        (this.turn, this.enemies, this.players) = (turn, enemies.ConvertAll(enemy => enemy.Copy()), players.ConvertAll(cannon => cannon.Copy()));

    /// <summary>The cannon under a column or in a slot.</summary>
    public DefenseGamePlayerData? GetPlayer(int line)
    {
        foreach (DefenseGamePlayerData cannon in players)
        {
            if (cannon.pos == line && cannon.attack > 0)
            {
                return cannon;
            }
        }

        return null;
    }

    /// <summary>The enemy of a column that has come farthest, and of two the earlier one.</summary>
    public DefenseGameEnemyData? GetTarget(int line)
    {
        DefenseGameEnemyData? target = null;
        foreach (DefenseGameEnemyData enemy in enemies)
        {
            target = enemy.line == line && (target is null || enemy.step > target.step) ? enemy : target;
        }

        return target;
    }

    /// <summary>The positions from the start to this one.</summary>
    public List<DefenseGameState> Way() => [.. prev?.Way() ?? [], this];

    public bool IsSameAs(DefenseGameState other) => (turn, laserSpawnStep) == (other.turn, other.laserSpawnStep)
        && enemies.SequenceEqual(other.enemies) && players.SequenceEqual(other.players);
}
