using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Measures a board of the colour sort. Only pours that move a whole run of a colour are tried: the others uncover nothing.</summary>
internal static class ColorSortSearch
{
    /// <summary>The solution with the fewest such pours, found best first; null if there is none.</summary>
    public static ColorSortGameStageData? Shortest(TubeState start)
    {
        PriorityQueue<TubeState, (int Pours, int Left, int Arrival)> open = new([(start, default)]);
        HashSet<ulong> closed = [];
        List<(int From, int To)> pours = [];
        int arrivals = 0;
        while (open.TryDequeue(out TubeState? position, out _))
        {
            if (ColorGameSolver.CheckComplete(position))
            {
                return ColorSortGameStageData.LeadingTo(position);
            }

            if (closed.Add(KeyOf(position)))
            {
                FindPours(position, pours);
                foreach ((int from, int to) in pours)
                {
                    TubeState next = ColorGameSolver.CreateState(position, from, to);
                    int left = FewestPoursLeft(next);
                    open.Enqueue(next, (next.turn + left, left, arrivals++));
                }
            }
        }

        return null;
    }

    /// <summary>The percentage of games won without undo by a player who pours onto the same colour when he can, and else into an empty
    /// tube, choosing at random.</summary>
    public static double WinShare(TubeState start, int games, RandomEx random)
    {
        List<(int From, int To)> pours = [];
        int won = 0;
        for (int game = 0; game < games; game++)
        {
            TubeState position = start.Copy();
            for (int joining = FindPours(position, pours); pours.Count > 0; joining = FindPours(position, pours))
            {
                (int from, int to) = pours[random.Range(0, joining > 0 ? joining : pours.Count)];
                position.tubes[from].PourInto(position.tubes[to]);
            }

            won += ColorGameSolver.CheckComplete(position) ? 1 : 0;
        }

        return 100.0 * won / games;
    }

    /// <summary>Lists the pours that change something, those onto a colour first, and returns how many of those there are.</summary>
    private static int FindPours(TubeState position, List<(int From, int To)> pours)
    {
        Span<(int Top, int Run, int Volume)> tubes = stackalloc (int, int, int)[position.tubes.Count];
        for (int i = 0; i < tubes.Length; i++)
        {
            tubes[i] = (position.tubes[i].TopColor(), position.tubes[i].TopColorVolume(), position.tubes[i].Volume());
        }

        pours.Clear();
        (int joining, bool hasEmpty) = (0, false);
        for (int to = 0; to < tubes.Length; to++)
        {
            bool isEmpty = tubes[to].Volume == 0;
            int room = isEmpty && hasEmpty ? 0 : TubeData.NumColor - tubes[to].Volume; // one empty tube is like another
            hasEmpty |= isEmpty;
            for (int from = 0; from < tubes.Length && room > 0; from++)
            {
                (int top, int run, int volume) = tubes[from];
                if (from != to && run <= room && TubeData.Matches(top, tubes[to].Top) && !(isEmpty && run == volume))
                {
                    pours.Insert(isEmpty ? pours.Count : joining++, (from, to));
                }
            }
        }

        return joining;
    }

    /// <summary>Each run that lies on another colour must move, and of the runs of one colour at the bottom all but one.</summary>
    private static int FewestPoursLeft(TubeState position)
    {
        (int runs, uint bottoms) = (0, 0);
        foreach (TubeData tube in position.tubes)
        {
            for (int layer = tube.Volume() - 1; layer >= 0; layer--)
            {
                runs += layer == 0 || tube.colors[layer] != tube.colors[layer - 1] ? 1 : 0;
                bottoms |= layer == 0 ? 1u << tube.colors[0] : 0;
            }
        }

        return runs - (int)uint.PopCount(bottoms);
    }

    /// <summary>A sum of well-stirred numbers, one for each tube, so that their order does not count.</summary>
    private static ulong KeyOf(TubeState position)
    {
        ulong key = 0;
        foreach (TubeData tube in position.tubes)
        {
            ulong stirred = 1;
            foreach (int color in tube.colors)
            {
                stirred = (stirred + (ulong)(color + 2)) * 0x9E3779B97F4A7C15;
                stirred ^= stirred >> 29;
            }

            key += stirred;
        }

        return key;
    }
}
