using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <summary>Plays a scene as a play-through says, with nothing but fingers and the device, at the pace of a quick player.
/// Let it do its <see cref="Step"/> before each frame.</summary>
public sealed class ScriptedPlayer
{
    private const int Second = World.FramesPerSecond;

    /// <summary>So long the player waits for anything, and for the end after the last move.</summary>
    internal const int Patience = 20;

    private readonly Playthrough run;
    private readonly IEnumerator<int> deeds;
    private readonly List<Finger> held = [];
    private int pause;
    private int retries;
    private bool hasFailed;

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

    /// <summary>Why the run is not what its author expects, with its place.</summary>
    public string? Mistake { get; private set; }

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
            Mistake = Outcome == run.Expected
                ? null
                : $"{run.Place}: " + $"expected {run.Expected}, but it is {Outcome} after {Seconds:0.0} s".ToLowerInvariant();
            return false;
        }

        pause--;
        Seconds += 1f / Second;
        return true;
    }

    /// <summary>The nearest thing of that name that is not hidden.</summary>
    internal SceneObject? Find(string name) => Aim.Find(World, name);

    /// <param name="obstacle">What is still in the way, or nothing.</param>
    internal static IEnumerable<int> Wait(Func<string?> obstacle)
    {
        for (int frame = 0; obstacle() is { } what; frame++)
        {
            yield return frame < Patience * Second ? 1 : throw new TimeoutException($"{what} for {Patience} s");
        }
    }

    /// <summary>Puts down as many fingers as there are strokes, moves them all and lifts them, or leaves them there.</summary>
    internal IEnumerable<int> Touch(Stroke[] strokes, bool isHeld)
    {
        foreach (int frames in Wait(() => strokes.Select(stroke => Aim.ObstacleTo(World, stroke.Start)).FirstOrDefault(what => what is not null)))
        {
            yield return frames;
        }

        Finger[] fingers = [.. strokes.Select((stroke, i) => new Finger(World, held.Count + i, stroke))];
        do
        {
            yield return 1;
        }
        while (Array.FindAll(fingers, finger => finger.Move()).Length > 0);
        yield return 4;
        held.AddRange(fingers);
        if (!isHeld)
        {
            Release(fingers);
        }
    }

    internal IEnumerable<int> Release()
    {
        Release([.. held]);
        yield break;
    }

    /// <summary>Sees the level fail, lets go of it, and looks at it when it can be played again.</summary>
    internal IEnumerable<int> Retry()
    {
        IEnumerable<int> pauses = Wait(() => hasFailed ? null : "the level does not fail").Concat(Release())
            .Concat(Wait(() => World.Find<IPlayable>() is { TakesInput: true } ? null : "the level does not go on"));
        foreach (int frames in pauses)
        {
            yield return frames;
        }

        yield return Second / 2;
        (retries, hasFailed) = (retries - 1, false);
    }

    internal IEnumerable<int> Mute()
    {
        World.Device.IsMuted = true;
        yield break;
    }

    internal IEnumerable<int> PressBack()
    {
        World.Device.ReleaseBack();
        yield break;
    }

    internal IEnumerable<int> Tilt(float tilt, float turn)
    {
        (World.Device.Hand.Tilt, World.Device.Hand.Turn) = (tilt, turn);
        yield return Second / 2;
    }

    internal IEnumerable<int> Shake(int times)
    {
        World.Device.Hand.Shake(times);
        yield return Second / 10 * (times + 1);
    }

    /// <summary>A failure that the run has announced does not end it, nor does a find on the way to another end.</summary>
    private Outcome Judge(Outcome now)
    {
        hasFailed |= now == Outcome.Lost;
        return (now == Outcome.Lost && retries > 0) || (now == Outcome.Found && run.Expected is not (Outcome.Found or Outcome.Open)) ? Outcome.Open : now;
    }

    /// <summary>First he looks, and between two moves he thinks for a moment.</summary>
    private IEnumerable<int> Play()
    {
        yield return Second / 2;
        foreach (Move move in run.Moves)
        {
            Move = move;
            foreach (int frames in move.Play(this))
            {
                yield return frames;
            }

            yield return Second / 5;
        }

        yield return (run.Expected == Outcome.Open ? 3 : Patience) * Second;
    }

    private void Release(Finger[] fingers)
    {
        foreach (Finger finger in fingers)
        {
            finger.Release();
            held.Remove(finger);
        }
    }
}
