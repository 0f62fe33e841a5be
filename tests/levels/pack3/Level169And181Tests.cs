/*
 * Plays two timed levels with a scripted hand that reads the state of the game and answers at a
 * fixed human pace. In the restaurant it fills the plate for one order after another and carries
 * it to its target; against the King it works out the right pad from his head and his shape. Both
 * tests move things with Drag, which uses up the time a hand would need, and RunUntil keeps a wait
 * from lasting for ever.
 */
using System.Numerics;
using Platform.Motion;
using Platform.Physics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The two levels of the kitchen that go by the clock, played at the pace of an unhurried hand.</summary>
public class Level169And181Tests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Twenty_orders_are_served_with_time_to_read_each_and_a_second_and_a_half_for_each_drag(int deal)
    {
        World world = RealGame.Open("Level169");
        // The seed makes the run repeatable, and each case gets its own.
        world.Random = new Chance(deal);
        Level169Controller restaurant = world.Find<Level169Controller>()!;
        (Level169Plate plate, List<Level169FoodBox> crates) = (restaurant.plates[0], [.. world.FindAll<Level169FoodBox>()]);
        // The limit of 300 turns ends the loop if the restaurant never finishes, and the count
        // below then decides.
        for (int turns = 0; turns < 300 && !restaurant.IsFinished; turns++)
        {
            // Takes the active order whose CurrentT is highest, or null if there is none. The time
            // for reading passes in both cases, so the loop does not stand still while it waits
            // for an order.
            Level169Balloon? order = restaurant.balloons.Where(balloon => balloon.IsActive).MaxBy(balloon => balloon.CurrentT);
            world.RunSeconds(0.7f);
            if (order is null)
            {
                continue;
            }

            // Works on a copy, so a list that changes while food is put on the plate cannot break
            // the loop. An order of three foods takes 0.7 + 3 * 1.5 + 1.5 = 6.7 s and a few
            // frames.
            foreach (Level169Food.Type type in order.plate.CurrentFoodIds.ToList())
            {
                // Food that no crate holds is taken from the loose food of that type; First throws
                // if there is none of that either.
                Unit source = crates.Find(crate => crate.food.type == type) ?? (Unit)world.FindAll<Level169Food>().First(sauce => sauce.type == type);
                Drag(world, source.col!, plate.col!, 1.5f);
            }

            Drag(world, plate.col!, plate.targetCol!, 1.5f);
        }

        Assert.Equal(20, restaurant.clearedCount);
    }

    /// <summary>He presses 0.25 s after the glint, but not before he has had 0.8 s to read the King's turned head and reach the pad.</summary>
    [Fact]
    public void Ten_blows_are_dodged_by_whoever_needs_most_of_a_second_to_choose()
    {
        World world = RealGame.Open("Level181");
        Level181King king = world.Find<Level181King>()!;
        for (int blow = 1; blow <= 10; blow++)
        {
            // LookOf turns angles past 180 into negative ones, so 350 becomes -10. Up to 6 degrees
            // either way does not yet count as a look.
            RunUntil(world, () => king.gaze.Active && MathF.Abs(LookOf(king)) > 6);
            // The devil's shape reverses the meaning of the look: raised means high without it and
            // low with it.
            bool isHigh = (LookOf(king) > 0) != king.devilParts[0].Active;
            // Together with the 0.25 s below this makes at least the 0.8 s for reading and
            // reaching. The glint is taken to have come once another clip than the two idle ones
            // plays.
            world.RunSeconds(0.55f);
            RunUntil(world, () => king.Get<ClipPlayer>()!.Playing is not ("Default" or "IdleDevil"));
            world.RunSeconds(0.25f);
            Collider pad = world.FindAll<Level181Button>().First(button => button.type == (isHigh ? 1 : 0)).col!;
            // With no seconds and the same pad at both ends this is a tap.
            Drag(world, pad, pad, 0);
            // The blow has to be over before Abel is looked at, or a hit that is still to come
            // would be missed.
            RunUntil(world, () => king.state is not (Level181King.State.Aim or Level181King.State.AttackUp or Level181King.State.AttackDown));
            Assert.NotEqual(Level181Abel.State.Dead, world.Find<Level181Abel>()!.state);
        }

        RunUntil(world, () => king.state == Level181King.State.Down);
    }

    /// <summary>Degrees above the level.</summary>
    private static float LookOf(Level181King king) => ((king.head.Transform.LocalAngles.Z + 180) % 360) - 180;

    private static void RunUntil(World world, Func<bool> holds)
    {
        // Asks before the first frame, so nothing runs if the condition holds already, and fails
        // after 600 frames.
        for (int frame = 0; !holds(); frame++)
        {
            Assert.True(frame < 600, "waited in vain");
            world.Frame();
        }
    }

    /// <summary>Half of the time goes by on the way to the thing, and half with it in the hand.</summary>
    private static void Drag(World world, Collider from, Collider to, float seconds)
    {
        // The places are read after this half, since things can move while the hand is on its way.
        world.RunSeconds(seconds / 2);
        (Vector2 start, Vector2 end) = (world.Camera.WorldToScreen(from.Bounds.Center), world.Camera.WorldToScreen(to.Bounds.Center));
        world.Device.Press(1, start);
        world.Run(1);
        world.Device.Move(1, end);
        world.RunSeconds(seconds / 2);
        world.Device.Release(1, end);
        world.Run(1);
    }
}
