namespace Tamsel;

/// <summary>A cell of a <see cref="SpMemoryMaze"/>.</summary>
public sealed class SpMemoryMazeTile : MemoryMazeTile
{
    /// <summary>What floats on the cell, whether it bears or not. The start and the goal lie on firm ground and show none.</summary>
    public SceneObject pad = null!;

    public void Init(Cell cell, bool isCorrect, MemoryMazeBoard board)
    {
        (pos, IsCorrectTile, pad.Active) = (cell, isCorrect, !IsStartTile && !IsGoalTile);
        Init(board);
    }
}
