namespace Tamsel.Data;

/// <summary>The board of an event's memory maze.</summary>
public sealed class SpMemoryMazeData
{
    public int id;

    /// <summary>The column of the start tile.</summary>
    public int startX;

    /// <summary>Columns and rows, without the rows of the start and the goal.</summary>
    public Cell boardSize;

    /// <summary>Which tiles are safe, row by row from the start.</summary>
    public List<bool> data = [];
}
