using Platform.Scene;
using Tamsel;

namespace Studio;

/// <summary>Finds the solutions of a tactics stage. Two are the same if the same friends strike from the same tiles, in whatever order.
/// <para>It gives the first living foe every blow that could reach him, and so on until the blows suffice; then the rules tell whether they can be
/// struck one after the other. A blow never hinders a later one, so any order that can be begun will do.</para></summary>
internal sealed class TacticsSolver
{
    private readonly TacticsRules rules;
    private readonly TacticsGameState start;
    private readonly int limit;
    private readonly int princess;
    private readonly int[] hearts;

    /// <summary>For each friend and floor, the foes that he would hit from there.</summary>
    private readonly int[][][] hits;

    /// <summary>For each friend the most hearts that one blow of his takes, and how many blows he has left.</summary>
    private readonly int[] best;
    private readonly int[] blowsLeft;
    private readonly List<(int Player, int Floor)> blows = [];

    /// <summary>Blows whose solutions an earlier branch of the search has found already.</summary>
    private readonly bool[,] isTried;
    private readonly Dictionary<string, List<TacticsGameState>> found = [];

    private TacticsSolver(TacticsGameStageData stage, int limit)
    {
        (rules, start, this.limit) = (stage.CreateRules(), stage.CreateStart(), limit);
        princess = start.players.FindIndex(player => player.IsPrincess);
        hearts = [.. start.enemies.Select(enemy => enemy.hp)];
        hits = [.. start.players.Select(player => rules.Floors.Select(floor => rules.GetAttackPos(player.type, floor)
            .Select(tile => start.enemies.FindIndex(enemy => enemy.pos == tile)).Where(foe => foe >= 0).ToArray()).ToArray())];
        best = [.. start.players.Select((player, i) => hits[i].Max(foes => foes.Sum(foe => Math.Min(hearts[foe], player.attack))))];
        blowsLeft = [.. start.players.Select(player => player.IsPrincess ? 0 : 1)];
        isTried = new bool[start.players.Count, rules.Floors.Count];
    }

    /// <summary>Up to so many solutions, each from the start to the won board.</summary>
    public static List<List<TacticsGameState>> Solve(TacticsGameStageData stage, int limit)
    {
        TacticsSolver solver = new(stage, limit);
        foreach (int twice in Enumerable.Range(0, stage.players.Count).Where(player => solver.princess >= 0 && player != solver.princess))
        {
            solver.blowsLeft[twice]++;
            solver.Search();
            solver.blowsLeft[twice]--;
        }

        if (solver.princess < 0)
        {
            solver.Search();
        }

        return [.. solver.found.Values];
    }

    private void Search()
    {
        int lack = 0;
        Array.ForEach(hearts, left => lack += Math.Max(0, left));
        for (int player = 0; player < best.Length; player++)
        {
            lack -= best[player] * blowsLeft[player];
        }

        // With no foe left and no order, friends stand on each other's foes, and one more blow may free them.
        int foe = Array.FindIndex(hearts, left => left > 0);
        if (lack > 0 || (foe < 0 && TryOrder()))
        {
            return;
        }

        List<(int Player, int Floor)> tried = [];
        for (int player = 0; player < best.Length; player++)
        {
            for (int floor = 0; floor < rules.Floors.Count && blowsLeft[player] > 0 && found.Count < limit; floor++)
            {
                if (!isTried[player, floor] && (foe < 0 || hits[player][floor].Contains(foe)) && !IsTaken(floor))
                {
                    Strike(player, floor, 1);
                    blows.Add((player, floor));
                    Search();
                    blows.RemoveAt(blows.Count - 1);
                    Strike(player, floor, -1);
                    isTried[player, floor] = true;
                    tried.Add((player, floor));
                }
            }
        }

        tried.ForEach(blow => isTried[blow.Player, blow.Floor] = false);
    }

    private bool IsTaken(int floor) => blows.Exists(blow => blow.Floor == floor);

    private void Strike(int player, int floor, int times)
    {
        blowsLeft[player] -= times;
        foreach (int foe in hits[player][floor])
        {
            hearts[foe] -= times * start.players[player].attack;
        }
    }

    /// <summary>Plays the blows by the rules, and keeps them as a solution if that wins.</summary>
    private bool TryOrder()
    {
        List<TacticsGameState> states = [start];
        List<(int Player, int Floor)> open = [.. blows.Order()];
        List<(int Player, int Floor)> struck = [];
        while (!states[^1].IsWon)
        {
            int next = open.FindIndex(blow => states[^1].HeartsAt(rules.Floors[blow.Floor]) == 0);
            if (next < 0)
            {
                return false;
            }

            (int player, int floor) = open[next];
            if (states[^1].players[player].IsDown)
            {
                states.Add(rules.Put(states[^1], princess, states[^1].players[player].pos));
            }

            states.Add(rules.Put(states[^1], player, rules.Floors[floor]));
            struck.Add(open[next]);
            open.RemoveAt(next);
        }

        found.TryAdd(string.Concat(struck.Order()), states);
        return true;
    }
}
