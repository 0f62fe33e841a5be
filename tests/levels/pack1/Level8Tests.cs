using Platform.Input;
using Platform.Motion;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class Level8Tests
{
    /// <summary>No road of the level passes the chest before the key, so the key is taken off the winning one.</summary>
    [Fact]
    public void The_chest_stays_shut_without_the_key()
    {
        World world = new(RealGame.Content);
        Shortcut.Prepare(world, "Level8");
        SceneObject level = world.Content.Load("Level8");
        level.FindBelow("BL-key")!.Get<Tile>()!.id = 0;
        ClipPlayer chest = level.GetBelow<Level8TileGameController>()!.treasure;
        ScriptedPlayer player = Playthrough.Find(world.Content, "Level8", "won").Start(world, level);
        while (player.Step())
        {
            world.Frame();
            Assert.NotEqual("Open", chest.Playing);
        }

        Assert.Equal(Outcome.Lost, player.Outcome);
    }
}
