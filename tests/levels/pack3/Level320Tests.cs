/*
 * Opens the level, runs it briefly and expects that of the stages 280 to 297 just the first of
 * each three is unlocked.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The Devil's Door makes the friends' tales playable.</summary>
public class Level320Tests
{
    [Fact]
    public void The_first_visit_opens_the_first_stage_of_every_tale()
    {
        World world = RealGame.Open("Level320");
        world.Run(1);
        Assert.Equal([280, 283, 286, 289, 292, 295], Enumerable.Range(280, 18).Where(User.Instance.IsUnlocked));
    }
}
