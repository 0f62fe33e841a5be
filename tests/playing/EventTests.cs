/*
 * Plays floors of the SantaClausTower event in the real game, from its map into a floor and back.
 * One test leaves a floor by its buttons, also while it is failing; the other wins it and compares
 * the player's progress before and after. Clicks take effect over time, so each is followed by
 * enough frames.
 */
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class EventTests
{
    /// <summary>0 is the map.</summary>
    [Theory]
    [InlineData("Map", false, 0)]
    [InlineData("Retry", false, 5)]
    [InlineData("Map", true, 5)]
    public void The_buttons_lead_away_unless_the_floor_is_failing(string button, bool isFailing, int floor)
    {
        World world = RealGame.Open("SantaClausTower");
        world.Click("Floor5");
        world.Run(60);
        Level first = world.Find<Level>()!;
        if (isFailing)
        {
            first.FailAndReloadLevel();
        }

        world.Click(button);
        world.Run(150);
        // The variable still refers to the level found above, so this holds only where == itself
        // counts a level that is gone as null. Assert.Null would look at the bare reference.
        Assert.True(first == null);
        // Without a level the stage counts as 0, the table's number for the map. A failing floor
        // is already loading again, so even "Map" ends on floor 5.
        Assert.Equal(floor, world.Find<SpEventLevel>()?.spLevelData!.stage ?? 0);
        Assert.Equal(floor == 0, world.Find<SpEventStageMap>() is not null);
    }

    [Theory]
    [InlineData("tap Floor1", "wait 1", "drag screen down", "drag screen left", "drag screen down", "drag screen right")]
    [InlineData("tap Floor2", "wait 1", "tap Windows[1 0]", "tap Windows[2 0]", "tap Windows[0 1]", "tap Windows[2 1]", "tap Windows[0 2]",
        "tap Windows[1 2]", "tap Windows[2 2]")]
    public void A_won_floor_leads_back_to_the_map_and_clears_no_stage_of_the_story(params string[] moves)
    {
        World world = RealGame.Open("SantaClausTower");
        string before = Progress();
        Assert.Equal(Outcome.Won, world.Play(moves));
        world.Run(60);
        world.Click("Next");
        world.Run(60);
        Assert.NotNull(world.Find<SpEventStageMap>());
        // The floors 1 and 2 share their numbers with stages, so a win written to the wrong place
        // would change this text.
        Assert.Equal(before, Progress());
        Assert.Empty(world.Slips!);

        static string Progress() => $"{User.Instance.Gem} gems, cleared: {string.Join(' ', Enumerable.Range(0, 11).Where(User.Instance.IsCleared))}";
    }
}
