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
        Assert.True(first == null);
        Assert.Equal(floor, world.Find<SpEventLevel>()?.spLevelData!.stage ?? 0);
        Assert.Equal(floor == 0, world.Find<SpEventStageMap>() is not null);
    }

    [Fact]
    public void A_won_floor_leads_back_to_the_map()
    {
        World world = RealGame.Open("SantaClausTower");
        Assert.Equal(Outcome.Won, world.Play("tap Floor1", "wait 1", "drag screen down", "drag screen left", "drag screen down", "drag screen right"));
        world.Run(60);
        world.Click("Next");
        world.Run(60);
        Assert.NotNull(world.Find<SpEventStageMap>());
        Assert.Empty(world.Slips!);
    }
}
