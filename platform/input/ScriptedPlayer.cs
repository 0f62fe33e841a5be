using Platform.Scene;

namespace Platform.Input;

/// <summary>Plays a scene as a play-through says, with nothing but fingers and the device, at the pace of a quick player.
/// Let it do its <see cref="Step"/> before each frame.</summary>
public sealed partial class ScriptedPlayer
{
    private const int Second = World.FramesPerSecond;

    /// <summary>So long the player waits for anything, and for the end after the last move.</summary>
    internal const int Patience = 20;

    private readonly Playthrough run;
    private readonly IEnumerator<int> deeds;
    private int pause;
    private int retries;
    private bool hasFailed;
    private bool isMoving;

    internal ScriptedPlayer(World world, Playthrough run)
    {
        (World, this.run) = (world, run);
        retries = run.Moves.Count(move => move.IsRetry);
        deeds = Play().GetEnumerator();
    }

    public World World { get; }

    /// <summary>The line that is being played; the last one stays until the end.</summary>
    public Move? Move { get; private set; }

    public Outcome Outcome { get; private set; }

    /// <summary>Why the run is not what its author expects, with its place. Slips come first: they are often the cause.</summary>
    public string? Mistake
    {
        get => World.Slips is { Count: > 0 } slips ? string.Join('\n', slips.Select(slip => $"{run.Place}: {slip}").Append(field)).TrimEnd() : field;
        private set;
    }

    /// <summary>How long the run has taken.</summary>
    public float Seconds { get; private set; }

    /// <summary>Does what is due before the next frame. It is false when there is none: the run is decided.</summary>
    public bool Step()
    {
        Outcome = Judge(World.Find<IPlayable>()?.Outcome ?? Outcome.Open);
        try
        {
            while (Outcome == Outcome.Open && pause == 0 && deeds.MoveNext())
            {
                pause = deeds.Current;
            }
        }
        catch (Exception error) when (error is TimeoutException or FormatException)
        {
            Mistake = $"{Move!.Place}: {Move.Text}: {error.Message}";
            return false;
        }

        if (Outcome != Outcome.Open || pause == 0)
        {
            Mistake = Outcome == run.Expected || (hasFidgeted && Outcome != Outcome.Open) ? null : DescribeWrongEnd();
            return false;
        }

        pause--;
        Seconds += 1f / Second;
        return true;
    }

    /// <summary>The nearest thing of that name that is not hidden.</summary>
    internal SceneObject? Find(string name) => Aim.Find(World, name);

    /// <summary>First he looks, and in the end he waits for what comes of his moves.</summary>
    private IEnumerable<int> Play() => (run.Manner.FidgetRepeats is { } repeats ? PlayAndFidget(repeats) : run.Moves.SelectMany(Play))
        .Prepend(Second / 2).Append((run.Expected == Outcome.Open ? 3 : Patience) * Second);

    /// <summary>After each move he thinks for a moment.</summary>
    private IEnumerable<int> Play(Move move)
    {
        (Move, isMoving) = (move, true);
        foreach (int frames in move.Play(this))
        {
            yield return frames;
        }

        (awaited, isMoving) = (null, false);
        yield return Second / 5;
    }

    /// <summary>Sees the level fail, lets go of it, and looks at it when it can be played again.</summary>
    internal IEnumerable<int> Retry()
    {
        IEnumerable<int> pauses = Wait(() => hasFailed ? null : "the level does not fail").Concat(Release(null))
            .Concat(Wait(() => World.Find<IPlayable>() is { TakesInput: true } ? null : "the level does not go on"));
        foreach (int frames in pauses)
        {
            yield return frames;
        }

        yield return Second / 2;
        (retries, hasFailed) = (retries - 1, false);
    }

    /// <summary>A failure that the run has announced does not end it, nor does a find on the way to another end.</summary>
    private Outcome Judge(Outcome now)
    {
        hasFailed |= now == Outcome.Lost;
        bool isOnTheWay = now == Outcome.Found && run.Expected is not (Outcome.Found or Outcome.Open) && !hasFidgeted;
        return (now == Outcome.Lost && retries > 0) || isOnTheWay ? Outcome.Open : now;
    }

    /// <summary>Tells how the run has ended, in which line, and what that was waiting for.</summary>
    private string DescribeWrongEnd() => hasFidgeted
        ? $"{run.Place}: after everything was tapped at the end of this run, the level neither ends nor is won by the same moves"
        : $"{run.Place}: " + $"expected {run.Expected}, but it is {Outcome} after {Seconds:0.0} s".ToLowerInvariant()
            + (Move is null ? "" : $", {(isMoving ? "in" : "after")} line {Move.Place.Split(':')[^1]} '{Move.Text}'")
            + (awaited is null ? "" : $", while {awaited}");
}
