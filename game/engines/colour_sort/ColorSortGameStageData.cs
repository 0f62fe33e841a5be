namespace Tamsel;

/// <summary>The file of a colour-sort stage, which is its solution.</summary>
public sealed class ColorSortGameStageData
{
    /// <summary>From the start to a solved position, one pour apart.</summary>
    public List<TubeState> states = [];

    public TubeState StartState => states[0];

    public TubeState FinalState => states[^1];

    /// <summary>The number of positions: one more than the pours.</summary>
    public int Step => states.Count;

    public int TubeCount => StartState.tubes.Count;

    public int NumEmptyTube => StartState.tubes.Count(tube => tube.Volume() == 0);

    /// <summary>The way by which a search has come to a position.</summary>
    public static ColorSortGameStageData LeadingTo(TubeState last)
    {
        ColorSortGameStageData stage = new();
        for (TubeState? state = last; state is not null; state = state.prevState)
        {
            stage.states.Insert(0, state);
        }

        return stage;
    }

    /// <summary>The tubes of the pour that follows a position of the solution, counted from 0.</summary>
    public (int From, int To) PourAfter(int position)
    {
        int TubeThatChanges(int sign) => Enumerable.Range(0, TubeCount)
            .First(i => Math.Sign(states[position + 1].tubes[i].Volume() - states[position].tubes[i].Volume()) == sign);
        return (TubeThatChanges(-1), TubeThatChanges(1));
    }

    /// <summary>Whether the start has only colours of the palette and no gaps, and lawful pours lead from it to the solved end.</summary>
    public bool IsSound(int colorCount) => Step > 1 && ColorGameSolver.CheckComplete(FinalState)
        && StartState.tubes.TrueForAll(tube => tube.colors.Length == TubeData.NumColor
            && tube.colors.All(color => color < colorCount) && tube.colors.Skip(tube.Volume()).All(color => color == TubeData.Empty))
        && Enumerable.Range(0, Step - 1).All(IsPouredLawfully);

    private bool IsPouredLawfully(int position)
    {
        (int from, int to) = PourAfter(position);
        (TubeState before, TubeState after) = (states[position], states[position + 1]);
        return before.tubes[from].Matches(before.tubes[to]) && after.tubes.Count == TubeCount
            && ColorGameSolver.CreateState(before, from, to).tubes.Zip(after.tubes).All(pair => pair.First.IsSame(pair.Second));
    }
}
