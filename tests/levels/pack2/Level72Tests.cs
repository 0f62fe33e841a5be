/*
 * Lets Dalua fall to complete the level, then presses the next button and expects the credits to
 * be there two seconds later.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class Level72Tests
{
    [Fact]
    public void The_last_level_of_season_1_leads_into_its_credits()
    {
        World world = RealGame.Open("Level72");
        world.RunSeconds(1);
        world.Find<Level72Dalua>()!.StartFall(10);
        world.RunSeconds(10);
        Assert.True(world.Find<Level>()!.IsComplete);

        world.Find<UIManager>()!.OnPressNextButton();
        world.RunSeconds(2);
        Assert.NotNull(world.Find<Credit>());
    }
}
