using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Leaves every level in the joke that follows its last move.</summary>
public sealed class LeavingTests
{
    [Fact]
    public void Whoever_quits_after_the_last_move_keeps_what_he_has_won()
    {
        Content content = RealGame.Tiny;
        IEnumerable<Playthrough> runs = content.Names(".play").SelectMany(name => content.Playthroughs(name, new Mistakes())
            .Where(run => run.Expected == Outcome.Won).Take(1));
        Assert.Empty(runs.AsParallel().Where(run => Leave(run, int.MaxValue) is { IsKept: true } whole && !Leave(run, whole.Locked).IsKept).Select(run => run.Place));
    }

    /// <summary>Plays a run, but only so many frames, and quits the game.</summary>
    /// <returns>Whether the win was saved, and when the level was locked for the last time before its end.</returns>
    private static (bool IsKept, int Locked) Leave(Playthrough run, int frames)
    {
        World world = Studio.Stage.Make(RealGame.Tiny, run);
        ScriptedPlayer player = run.Start(world);
        int locked = 0;
        for (bool wasFree = false; world.FrameCount < frames && player.Step();)
        {
            world.Frame();
            bool isOnMap = Visitor.Level is { IsPausing: true } && world.Device.Touches.Count > 0;
            bool isFree = isOnMap || world.Find<IPlayable>() is { TakesInput: true };
            locked = wasFree && !isFree ? world.FrameCount : locked;
            wasFree = isFree;
        }

        if (Visitor.Level is not { data: { stage: > 0 } data })
        {
            return default;
        }

        GameManager.Instance.TakeLeave();
        return (User.Instance.IsCleared(data.stage), locked);
    }
}
