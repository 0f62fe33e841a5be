using Platform.Scene;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>How hard a tactics stage is.</summary>
internal static class TacticsMeasure
{
    /// <summary>By how many hearts the simple player may misjudge a tile.</summary>
    private const float Noise = 1.5f;

    /// <summary>The percentage of games won by a player who takes the friends in any order and puts each where he takes the most hearts.
    /// He takes Charlotte when somebody is down, and calls back anybody.</summary>
    public static double WinShare(TacticsGameStageData stage, int games, int seed)
    {
        (TacticsRules rules, TacticsGameState start, RandomEx random) = (stage.CreateRules(), stage.CreateStart(), new RandomEx(seed));
        int won = 0;
        for (int game = 0; game < games; game++)
        {
            TacticsGameState? state = start;
            while (state is { IsWon: false, IsLost: false })
            {
                state = PlayGreedily(rules, state, random);
            }

            won += state is { IsWon: true } ? 1 : 0;
        }

        return 100.0 * won / games;
    }

    /// <summary>How many friends of a solution must wait, one for the other, until their tiles are cleared.</summary>
    public static int Chain(TacticsGameStageData stage, List<TacticsGameState> solution)
    {
        TacticsRules rules = stage.CreateRules();
        List<TacticsPlayerData> waiting = [.. solution.Skip(1).Select(step => step.players[step.LastMover]).Where(move => !move.IsPrincess)];
        List<TacticsPlayerData> struck = [];
        int rounds = 0;
        for (; waiting.Count > 0; rounds++)
        {
            struck.AddRange(waiting.FindAll(move => HeartsLost(rules, struck, move.pos) >= solution[0].HeartsAt(move.pos)));
            waiting.RemoveAll(struck.Contains);
        }

        return rounds - 1;
    }

    /// <summary>The hearts that some blows take on a tile.</summary>
    public static int HeartsLost(TacticsRules rules, IEnumerable<TacticsPlayerData> blows, Cell tile) =>
        blows.Where(blow => rules.GetAttackPos(blow.type, blow.pos).Contains(tile)).Sum(blow => blow.attack);

    /// <summary>The position after his next move, or none if the friend he has taken finds no tile.</summary>
    private static TacticsGameState? PlayGreedily(TacticsRules rules, TacticsGameState state, RandomEx random)
    {
        List<TacticsPlayerData> down = state.players.FindAll(player => player.IsDown);
        List<TacticsPlayerData> waiting = state.players.FindAll(player => !player.IsDown && (!player.IsPrincess || down.Count > 0));
        TacticsPlayerData mover = waiting[random.Range(0, waiting.Count)];
        int index = state.players.IndexOf(mover);
        if (mover.IsPrincess)
        {
            return rules.Put(state, index, down[random.Range(0, down.Count)].pos);
        }

        (Cell? best, float most) = (null, -1);
        foreach (Cell floor in rules.Floors)
        {
            IReadOnlyList<Cell> reach = rules.GetAttackPos(mover.type, floor);
            float worth = random.Range(0, Noise);
            foreach (TacticsEnemyData enemy in state.enemies)
            {
                worth += reach.Contains(enemy.pos) ? Math.Min(enemy.hp, mover.attack) : 0;
            }

            (best, most) = worth > most && rules.CanPut(state, index, floor) ? (floor, worth) : (best, most);
        }

        return best is { } pos ? rules.Put(state, index, pos) : null;
    }
}
