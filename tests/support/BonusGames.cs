using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Platform.UI;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The way of tests into a stage of a bonus game, in the real scene and with nothing but fingers.</summary>
internal static class BonusGames
{
    /// <summary>The numbers of all stages of a game, for a table.</summary>
    public static TheoryData<int> StagesOf(Common.BonusGame game) => [.. Enumerable.Range(1, Common.BonusGameMaxLevel(game))];

    /// <summary>A stage such as "Tactics12" after its first frame, for a player who has just got that far.</summary>
    /// <param name="stage">Its name.</param>
    /// <param name="content">The files of the game, if the test has changed some.</param>
    public static World Open(string stage, Content? content = null)
    {
        Playthrough run = BonusStage.Named(stage).Single().Run(Outcome.Open);
        World world = Studio.Stage.Make(content ?? RealGame.Tiny, run);
        run.Start(world);
        world.Frame();
        return world;
    }

    /// <summary>Makes the moves, which are lines of a play-through, and tells how the stage stands three seconds later or when it ends.</summary>
    public static Outcome Play(this World world, params IEnumerable<string> moves)
    {
        ScriptedPlayer player = Playthrough.Parse("moves", Outcome.Open, moves).Continue(world);
        while (player.Step())
        {
            world.Frame();
        }

        Assert.True(player.Mistake is null || (player.Outcome != Outcome.Open && world.Slips is not { Count: > 0 }), player.Mistake);
        return player.Outcome;
    }

    /// <summary>Clicks the front button of that name once it has come to rest, also after the stage has ended, and lets two seconds pass.</summary>
    public static void Click(this World world, string button)
    {
        world.RunSeconds(1.5f);
        world.Click(world.FindAll<Button>().Last(each => each.Object.Name == button).Transform.Position.AsVector2());
    }

    /// <summary>Clicks there and lets two seconds pass.</summary>
    public static void Click(this World world, Vector2 pixel)
    {
        world.Device.Mouse.Press(pixel);
        world.Device.Mouse.Release(pixel);
        world.RunSeconds(2);
    }

    /// <summary>Plays the stored solution of a stage by touches, and fails unless that wins it.</summary>
    public static void Win(Common.BonusGame game, int stage)
    {
        Film film = new(StageMaker.WinningRun(RealGame.Tiny, new BonusStage(game, stage)), isFilmed: false);
        film.Play(RealGame.Tiny);
        Assert.True(film.Mistake is null, film.Mistake);
    }

    /// <summary>Takes the hint and steps to the end of the solution, which wins.</summary>
    public static Outcome FollowHint(this World world)
    {
        BonusGameLevel level = world.Find<BonusGameLevel>()!;
        Outcome outcome = world.Play(level.IsHintUsed() ? ["tap Hint"] : ["tap Hint", "tap Buy"]);
        for (int taps = 0; outcome == Outcome.Open; taps++)
        {
            Assert.True(taps < 200, "the solution has no end");
            outcome = world.Play("tap SolveNext");
        }

        return outcome;
    }
}
