using Tamsel.Data;

namespace Tamsel;

/// <summary>A floor with a memory maze.</summary>
public sealed class SpEventLevelMemoryMaze : SpEventLevel
{
    public SpMemoryMaze memoryMaze = null!;

    public void InitData(SpMemoryMazeData record) => memoryMaze.StartGame(record);
}
