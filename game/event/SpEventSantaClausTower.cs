using Tamsel.Data;

namespace Tamsel;

/// <summary>The tower of event 1. It shows its map, or builds the chosen floor from a template and a record. A new kind of puzzle brings a
/// class derived from <see cref="SpEventLevel"/>, a template, a list of records here, and a case in <see cref="Build"/>.</summary>
public sealed class SpEventSantaClausTower : SpEventGameController
{
    public SpEventStageMap stageMap = null!;
    public List<SpSumPuzzleData> sumPuzzleData = [];
    public List<SpMemoryMazeData> memoryMazeData = [];
    public List<SpIceMazeData> iceMazeData = [];
    public List<SpBalanceGameData> balanceGameData = [];
    public List<SpTetrisPuzzleData> tetrisPuzzleData = [];

    /// <summary>One for each kind of puzzle.</summary>
    public List<SpEventLevel> levelTemplates = [];

    protected override void StartStep()
    {
        SpEventLevelData? floor = SpEventManager.Instance.SelectedLevelData;
        if (isDebugEdit)
        {
            base.StartStep();
            ((SpEventLevel)level).StartGame(null);
            return;
        }

        stageMap.Object.Active = floor is null;
        if (floor is not null)
        {
            Build(floor).StartGame(floor);
        }
    }

    /// <summary>The puzzle is laid out before the level starts, so that the level finds its units.</summary>
    private SpEventLevel Build(SpEventLevelData floor)
    {
        SpEventLevel copy = levelTemplates.First(template => template.puzzleType == floor.puzzleType).Object.Clone(Object).Get<SpEventLevel>()!;
        level = copy;
        switch (copy)
        {
            case SpEventLevelIceMaze ice:
                ice.InitData(iceMazeData.First(record => record.id == floor.puzzleId));
                break;
            case SpEventLevelSumPuzzle sums:
                sums.InitData(sumPuzzleData.First(record => record.id == floor.puzzleId));
                break;
            case SpEventLevelMemoryMaze memory:
                memory.InitData(memoryMazeData.First(record => record.id == floor.puzzleId));
                break;
            case SpEventLevelBalanceGame balance:
                balance.InitData(balanceGameData.First(record => record.id == floor.puzzleId));
                break;
            case SpEventLevelTetrisPuzzle blocks:
                blocks.InitData(tetrisPuzzleData.First(record => record.id == floor.puzzleId));
                break;
        }

        return copy;
    }
}
