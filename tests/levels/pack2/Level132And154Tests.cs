/*
 * Opens the stage map from inside a level, drags a thing on it with a finger and checks whether
 * that solved the level. Each theory runs the level that owns the thing and its two neighbours,
 * where the same drag must change nothing. OpenMap supplies the world and the map, Drag works on
 * both, and AssertEnd lets the outcome play out before it looks.
 */
using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The sun and the road on the stage map, as seen from their own levels and from the stages before and after them.</summary>
public class Level132And154Tests
{
    [Theory]
    [InlineData("Level131", false)]
    [InlineData("Level132", true)]
    [InlineData("Level133", false)]
    public void The_sun_moves_only_in_its_own_level(string level, bool isOwn)
    {
        (World world, SceneObject map) = OpenMap(level);
        Area sun = map.FindBelow("SleepingSun")!.Transform.Area;
        Vector2 bed = sun.AnchoredPosition;
        // The bed was read before this as a value, so it keeps the old place for the comparison.
        Drag(world, map, "SleepingSun", "SunPlace");
        Assert.Equal(isOwn, sun.AnchoredPosition != bed);
        AssertEnd(world, isWon: isOwn);
    }

    /// <summary>
    /// The road is still broken before its level, is joined by the drag in it, and is joined from
    /// the start in the level after it.
    /// </summary>
    [Theory]
    [InlineData("Level153", false, "Broken")]
    [InlineData("Level154", true, "Joined")]
    [InlineData("Level155", false, "Joined")]
    public void The_road_is_pulled_only_in_its_own_level(string level, bool isOwn, string road)
    {
        (World world, SceneObject map) = OpenMap(level);
        Drag(world, map, "Roll", "Goal");
        string[] pictures = ["Broken", "Pulled", "Joined"];
        // Just one of the three pictures may be visible, so a leftover one fails the test too.
        Assert.Equal([road], pictures.Where(name => map.FindBelow(name)!.ActiveInScene));
        AssertEnd(world, isWon: isOwn);
    }

    private static (World World, SceneObject Map) OpenMap(string level)
    {
        World world = RealGame.Open(level);
        // The map is there only after the tap on the header, so Visitor.Map is read after this.
        world.Play("tap Header/Map", "wait 1");
        return (world, Visitor.Map!.Object);
    }

    /// <summary>By places, since a finger can also be put where a thing is hidden.</summary>
    private static void Drag(World world, SceneObject map, string thing, string target)
    {
        (Vector2 from, Vector2 to) = (map.FindBelow(thing)!.Transform.Position.AsVector2(), map.FindBelow(target)!.Transform.Position.AsVector2());
        // Clamping leaves a point as it is only if it lies on the screen, so this fails for a
        // thing that no finger could reach.
        Assert.All([from, to], place => Assert.Equal(place, Vector2.Clamp(place, Vector2.Zero, world.ScreenSize)));
        world.Device.Press(1, from);
        // Goes a tenth of the way at a time with a frame before each move, so the game sees a drag
        // and not a jump.
        for (int step = 1; step <= 10; step++)
        {
            world.Run(1);
            world.Device.Move(1, Vector2.Lerp(from, to, step / 10f));
        }

        world.Run(1);
        world.Device.Release(1, to);
        world.Run(2);
    }

    private static void AssertEnd(World world, bool isWon)
    {
        world.RunSeconds(15);
        // Both are true or both false: a solved level is complete and has closed the map, an
        // unsolved one still shows it.
        Assert.Equal((isWon, isWon), (Visitor.Level!.IsComplete, Visitor.Map is null));
    }
}
