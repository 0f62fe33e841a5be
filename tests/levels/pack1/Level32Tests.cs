/*
 * Lets the knight of level 32 strike the goblins so quickly that all four lie down together, then
 * checks that the level can still be won. The key must end up with a goblin that is up again.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class Level32Tests
{
    [Fact]
    public void Somebody_has_the_key_when_all_four_are_beaten_faster_than_they_get_up()
    {
        World world = RealGame.Open("Level32");
        world.RunSeconds(1);
        Level32Knight knight = world.Find<Level32Knight>()!;
        bool wereAllDown = false;
        for (int fight = 0; fight < 12 && !wereAllDown; fight++)
        {
            // The knight is put on the first goblin still standing, and ending the drag there
            // makes him strike.
            knight.Transform.Position = knight.goblins.First(goblin => !goblin.IsDead).Transform.Position;
            knight.EndDrag();
            world.RunSeconds(0.3f);
            wereAllDown = knight.goblins.TrueForAll(goblin => goblin.IsDead);
            // With the 0.3 seconds before it, a strike takes 0.85 seconds. Beaten goblins get up
            // again, so up to twelve strikes are allowed.
            world.RunSeconds(0.55f);
        }

        world.RunSeconds(1);
        Assert.True(wereAllDown);
        Assert.False(knight.goblins[knight.KeyIndex].IsDead);
        Assert.False(knight.level.disableInput);
    }
}
