using Tamsel.Data;

namespace Tamsel;

/// <summary>A floor with an ice maze.</summary>
public sealed class SpEventLevelIceMaze : SpEventLevel
{
    public SpIceMaze iceMaze = null!;

    public void InitData(SpIceMazeData record) => iceMaze.StartGame(record);
}
