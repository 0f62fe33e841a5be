namespace Tamsel;

/// <summary>Judges positions of a colour sort, and searches for the solution of a small one. No search runs in play.</summary>
public sealed class ColorGameSolver
{
    private const int MaxExpansions = 2000;

    private readonly List<TubeState> openList = [];
    private readonly List<TubeState> closeList = [];

    /// <summary>The end of the shortest solution that the last search has found.</summary>
    public TubeState? finalState { get; private set; }

    /// <summary>Whether some tube can get rid of its whole top colour. Moving only a part of it to and fro uncovers nothing.</summary>
    public static bool EnableMove(TubeState state) => state.tubes.Exists(tube => tube.Volume() > 0
        && tube.TopColorVolume() <= state.tubes.Where(other => other != tube && tube.Matches(other)).Sum(other => TubeData.NumColor - other.Volume()));

    public static bool CheckComplete(TubeState state) => state.tubes.TrueForAll(tube => tube.IsOneColor() || tube.Volume() == 0);

    /// <summary>The position after a pour. It does not ask whether the colours match.</summary>
    public static TubeState CreateState(TubeState position, int from, int to)
    {
        TubeState state = position.Copy();
        (state.prevState, state.turn) = (position, position.turn + 1);
        state.tubes[from].PourInto(state.tubes[to]);
        return state;
    }

    /// <summary>Searches depth first through a limited number of positions, and returns whether it has found a solution.</summary>
    /// <param name="startState">Where it begins.</param>
    /// <param name="isCheckOnly">Whether the first solution will do. Otherwise it goes on looking for shorter ones.</param>
    public bool Solve(TubeState startState, bool isCheckOnly)
    {
        finalState = CheckComplete(startState) ? startState : null;
        startState.turn = 0;
        closeList.Clear();
        openList.Clear();
        openList.Add(startState);
        for (int step = 0; step < MaxExpansions && !(isCheckOnly && finalState is not null); step++)
        {
            openList.RemoveAll(open => open.turn >= finalState?.turn - 1);
            if (openList is not [.., { } position])
            {
                break;
            }

            openList.RemoveAt(openList.Count - 1);
            closeList.Add(position);
            Expand(position);
        }

        return finalState is not null;
    }

    public ColorSortGameStageData CreateStageData() =>
        ColorSortGameStageData.LeadingTo(finalState ?? throw new InvalidOperationException("no solution has been found"));

    private void Expand(TubeState position)
    {
        foreach ((int from, TubeData source) in position.tubes.Index())
        {
            foreach ((int to, TubeData target) in position.tubes.Index())
            {
                if (from == to || !source.Matches(target) || CreateState(position, from, to) is var state && IsSameState(state))
                {
                    continue;
                }

                if (CheckComplete(state))
                {
                    finalState = state;
                    return;
                }

                openList.Add(state);
            }
        }
    }

    /// <summary>Whether the position is known by a way that is no longer. A longer way to it that still waits is forgotten.</summary>
    private bool IsSameState(TubeState state)
    {
        bool IsNoLonger(TubeState known) => known.turn <= state.turn && known.IsSame(state);
        openList.RemoveAll(open => open.turn > state.turn && open.IsSame(state));
        return openList.Exists(IsNoLonger) || closeList.Exists(IsNoLonger);
    }
}
