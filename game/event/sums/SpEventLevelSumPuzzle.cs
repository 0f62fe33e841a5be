using Tamsel.Data;

namespace Tamsel;

/// <summary>A floor with a sum puzzle.</summary>
public sealed class SpEventLevelSumPuzzle : SpEventLevel
{
    public SpSumPuzzle spSumPuzzle = null!;

    public void InitData(SpSumPuzzleData record) => spSumPuzzle.StartGame(record);
}
