namespace Tamsel;

/// <summary>A position of a colour sort: all its tubes between two pours.</summary>
public sealed class TubeState
{
    public List<TubeData> tubes = [];

    /// <summary>The number of pours since the start.</summary>
    public int turn;

    /// <summary>The position from which a search has reached this one. No file keeps it.</summary>
    internal TubeState? prevState;

    /// <summary>Whether both have the same tubes, in any order.</summary>
    public bool IsSame(TubeState other)
    {
        Span<bool> isTaken = stackalloc bool[other.tubes.Count];
        foreach (TubeData tube in tubes)
        {
            int twin = 0;
            while (twin < isTaken.Length && (isTaken[twin] || !tube.IsSame(other.tubes[twin])))
            {
                twin++;
            }

            if (twin == isTaken.Length)
            {
                return false;
            }

            isTaken[twin] = true;
        }

        return true;
    }

    public TubeState Copy() => new() { tubes = tubes.ConvertAll(tube => tube.Copy()) };
}
