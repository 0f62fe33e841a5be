using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Looks for any way to win a defence stage, as a stubborn player with undo would: he plays on as far as he gets, brings new cannons
/// before he moves old ones, and aims only at enemies that he sees. How long that takes him is a measure of the stage.</summary>
internal sealed class DefenseGameSolver
{
    private const int MaxExpansions = 50_000;

    private readonly PriorityQueue<DefenseGameState, DefenseGameState> openList = new(Comparer<DefenseGameState>.Create(SortOpenList));
    private DefenseGameStageData stageData = null!;
    private DefenseGameRules rules = null!;
    private DefenseGameState? completeState;

    /// <summary>The solution, from the start to the end.</summary>
    public List<DefenseGameState> finalStates => completeState?.Way() ?? [];

    /// <summary>The positions from which the last search has tried its moves.</summary>
    public List<DefenseGameState> closeList { get; } = [];

    public bool Solve(DefenseGameStageData stageData)
    {
        (this.stageData, rules, completeState) = (stageData, new DefenseGameRules(stageData), null);
        openList.Clear();
        closeList.Clear();
        return ExecSolve();
    }

    private static int SortOpenList(DefenseGameState s1, DefenseGameState s2) => (s2.turn, s2.aiScore).CompareTo((s1.turn, s1.aiScore));

    private bool ExecSolve()
    {
        RandomEx random = new(1);
        DefenseGameState start = rules.Start();
        openList.Enqueue(start, start);
        while (closeList.Count < MaxExpansions && openList.TryDequeue(out DefenseGameState? position, out _))
        {
            closeList.Add(position);
            int[] columns = position.enemies.Count > 0 ? [.. position.enemies.Select(enemy => enemy.line).Distinct()] : [random.Range(0, stageData.size.X)];
            IEnumerable<DefenseGameMove> moves = [DefenseGameMove.Add, DefenseGameMove.Charge,
                .. position.players.Where(cannon => cannon.attack > 0).SelectMany(cannon => columns.Select(column => new DefenseGameMove(cannon.pos, column)))];
            if (moves.Any(move => rules.Allows(position, move) && CreateState(position, move)))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Queues the position after a move unless it is lost, and returns whether it is won.</summary>
    private bool CreateState(DefenseGameState prev, DefenseGameMove move)
    {
        DefenseGameState state = rules.Play(prev, move);
        state.aiScore = move.From < 0 && (move != DefenseGameMove.Charge || state.laserSpawnStep == 0) ? 1 : 0;
        if (!rules.IsLost(state))
        {
            openList.Enqueue(state, state);
        }

        completeState = rules.IsWon(state) ? state : null;
        return completeState is not null;
    }
}
