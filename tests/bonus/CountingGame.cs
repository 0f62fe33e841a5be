/*
 * Stands in for a real board in the shell tests, with a plain number as its whole state. Add
 * changes the count and records it in the history, which sets it back through SetBoardFromState
 * for undo, redo and hint. OnStopSolveMode then judges the count, so reaching the last number wins
 * whether by a tap or by the hint.
 */
using Platform.Scene;
using Tamsel;

namespace Tests;

/// <summary>The smallest bonus game: count up to the last number of the solution, and no further.</summary>
public sealed class CountingGame : SceneComponent, IBonusGame<int>
{
    public BonusGameLevel level = null!;
    public bool keepsSeenSteps;

    private Counts stage = null!;
    private BonusHistory<int> history = null!;

    public int Count { get; private set; }

    public bool IsBusy { get; set; }

    public void Add(int step)
    {
        Count += step;
        // A count beyond the end is not recorded, so Undo can't lead back to a lost position.
        if (Count <= stage.solution[^1])
        {
            history.CreateHistory(Count);
        }

        OnStopSolveMode();
    }

    public void SetBoardFromState(int state) => Count = state;

    public void OnStopSolveMode()
    {
        if (Count == stage.solution[^1])
        {
            level.CompleteStage();
        }
        else if (Count > stage.solution[^1])
        {
            level.FailAndReloadLevel();
        }
    }

    protected override void StartStep()
    {
        // The history is made only if the stage was read and its solution starts at 0, the count
        // with which the game begins.
        if (level.TryLoad(() => stage = StageFile.Read<Counts>(World.Content, $"counts{level.Stage}", read => read.solution[0] == 0)))
        {
            history = new BonusHistory<int>(level, this, 0, stage.solution) { KeepsSeenSteps = keepsSeenSteps };
        }
    }

    internal sealed class Counts
    {
        public Cell size = new(1, 2);
        public Common.Dir way = Common.Dir.Left;
        public List<int> solution = [];

        /// <summary>
        /// Derived from solution and not a field, so it must not show up in the written stage.
        /// </summary>
        public List<int> Ends => [solution[0], solution[^1]];
    }
}
