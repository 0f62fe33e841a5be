using Tamsel;

namespace Studio;

/// <summary>Finds a short way to win a defence stage, or to its star. It goes turn by turn and keeps the most promising
/// positions of each, so on a large board "no" means "very hard" and is no proof.</summary>
/// <param name="allows">The moves that it may try, if not all.</param>
internal sealed class DefenseSearch(Func<DefenseGameState, DefenseGameMove, bool>? allows = null)
{
    private const int Kept = 1500;

    private DefenseGameRules rules = null!;
    private bool wantsStar;

    /// <summary>The solution, from the start to the end.</summary>
    public List<DefenseGameState> finalStates { get; private set; } = [];

    public IEnumerable<DefenseGameMove> Moves => finalStates.Zip(finalStates.Skip(1), rules.MoveBetween);

    public bool Solve(DefenseGameStageData stageData, bool wantsStar = false)
    {
        (rules, this.wantsStar) = (new DefenseGameRules(stageData), wantsStar);
        finalStates = (ExecSolve(IsPlain) ?? ExecSolve((_, _) => true))?.Way() ?? [];
        return finalStates.Count > 0;
    }

    /// <summary>A hint should not look like second sight: a cannon goes under an empty column only if nothing else wins.</summary>
    private static bool IsPlain(DefenseGameState state, DefenseGameMove move) =>
        !move.IsDrag || state.enemies.Count == 0 || state.GetTarget(move.To) is not null;

    /// <summary>The same number for positions that differ only by which cannon is which.</summary>
    private static ulong KeyOf(DefenseGameState state)
    {
        ulong key = (ulong)state.laserSpawnStep;
        foreach (DefenseGamePlayerData cannon in state.players)
        {
            key |= cannon.attack > 0 ? (ulong)((cannon.attack * 2) + (int)cannon.type) << (2 + (8 * (cannon.pos - DefenseGamePlayerData.LaserSlot))) : 0;
        }

        return state.enemies.Aggregate(key, (sum, enemy) => (sum * 0x9E3779B97F4A7C15) + (ulong)((enemy.id * 100) + enemy.life));
    }

    private DefenseGameState? ExecSolve(Func<DefenseGameState, DefenseGameMove, bool> tries)
    {
        List<DefenseGameState> openList = [rules.Start()];
        while (openList.Count > 0)
        {
            Dictionary<ulong, DefenseGameState> next = [];
            foreach (DefenseGameState prev in openList)
            {
                foreach (DefenseGameMove move in rules.Moves(prev).Where(move => tries(prev, move) && (allows?.Invoke(prev, move) ?? true)))
                {
                    DefenseGameState state = DefenseGameRules.Act(prev, move);
                    DefenseGameRules.Fire(state);
                    bool isStarFree = rules.IsStarFree(state);
                    rules.Advance(state);
                    rules.Arrive(state);
                    if (wantsStar ? isStarFree : rules.IsWon(state))
                    {
                        return state;
                    }

                    if (!isStarFree && !rules.IsWon(state) && !rules.IsLost(state))
                    {
                        next.TryAdd(KeyOf(state), state);
                    }
                }
            }

            openList = [.. next.Values.OrderByDescending(state => DefenseGameDeckhand.Rate(rules, state)).Take(Kept)];
        }

        return null;
    }
}
