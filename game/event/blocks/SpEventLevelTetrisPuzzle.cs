using Tamsel.Data;

namespace Tamsel;

/// <summary>A floor with blocks to fit.</summary>
public sealed class SpEventLevelTetrisPuzzle : SpEventLevel
{
    public SpTetrisPuzzle spTetrisPuzzle = null!;

    public void InitData(SpTetrisPuzzleData record) => spTetrisPuzzle.StartGame(record);
}
