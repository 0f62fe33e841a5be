using Platform.Input;
using Platform.Motion;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class Level8Tests
{
    /// <summary>No road of the level passes a chest before the key, so the key is taken off the ones that win it and find its star.</summary>
    [Theory]
    [InlineData("won")]
    [InlineData("star")]
    public void A_road_without_the_key_opens_no_chest_and_fails(string run)
    {
        World world = new(RealGame.Content);
        Shortcut.Prepare(world, "Level8", isStar: run == "star");
        SceneObject level = world.Content.Load("Level8");
        level.FindBelow("BL-key")!.Get<Tile>()!.id = 0;
        ClipPlayer chest = level.GetBelow<Level8TileGameController>()!.treasure;
        ScriptedPlayer player = Playthrough.Find(world.Content, "Level8", run).Start(world, level);
        while (player.Step())
        {
            world.Frame();
            Assert.NotEqual("Open", chest.Playing);
        }

        Assert.Equal(Outcome.Lost, player.Outcome);
    }
}
