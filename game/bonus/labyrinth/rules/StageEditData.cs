namespace Corvane;

/// <summary>The file of a stage.</summary>
public sealed class StageEditData
{
    public int id;
    public Cell size;

    /// <summary>One for each place on the board. Of two for the same place the first counts.</summary>
    public List<CellData> cells = [];

    /// <summary>The walkers' ways, for whoever reads the file. The game does not.</summary>
    public List<PlayerData> players = [];
}

public sealed class CellData
{
    public Cell Pos;
    public OneStrokeMazeCommon.Type type;
    public OneStrokeMazeCommon.FloorType fType;

    /// <summary>The walker's id, an arrow's direction, an enemy's strength, or the number that things which belong together share.</summary>
    public int typeId;
}

public sealed class PlayerData
{
    public int id;
    public List<Cell> path = [];
}
