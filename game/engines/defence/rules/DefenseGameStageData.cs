namespace Tamsel;

/// <summary>A stage of the lane defence: the board, the cannons on offer and all enemies that will come.</summary>
public sealed class DefenseGameStageData
{
    /// <summary>The last turn that brings enemies.</summary>
    public int turn;

    /// <summary>Columns and rows.</summary>
    public Cell size;

    /// <summary>From 1 to 5, for authors.</summary>
    public int difficulty = 1;

    /// <summary>Whether lasers can be charged.</summary>
    public bool isLaser;

    /// <summary>Whether normal cannons can be added.</summary>
    public bool isNormal = true;

    /// <summary>In the order of their turns.</summary>
    public List<DefenseGameEnemyData> enemies = [];

    /// <summary>Only their types count: each begins as a new cannon in its slot.</summary>
    public List<DefenseGamePlayerData> startPlayers = [DefenseGamePlayerData.New(DefenseGamePlayerData.Type.Normal, 1)];

    /// <summary>From the start to the won board, one turn apart.</summary>
    public List<DefenseGameState> solution = [];
    public DefenseGameStageCreateData createData = new();
}
