/*
 * Lets mayflies disturb each other at random while the world runs through its steps. Each Mayfly
 * reports to the Swarm when it is created and calls Meddle in its steps, where this test changes
 * two of them picked by chance. Mayfly checks the order of its own steps; the loop here checks
 * after each frame that the world agrees about who is awake.
 */
using Platform.Scene;
using Xunit;

namespace Tests;

/// <summary>Objects that show, hide, copy, move and destroy each other at every step. These seeds have found what others missed.</summary>
public sealed class LifeTests : IDisposable
{
    private readonly Files files = new();

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData(10)]
    [InlineData(135)]
    [InlineData(193)]
    public void Steps_keep_their_order_whatever_happens_to_the_objects(int seed)
    {
        World world = files.World;
        Chance chance = new(seed);
        List<Mayfly> swarm = [];
        world.Own<Swarm>().Hatched = swarm.Add;
        world.Own<Swarm>().Meddle = () =>
        {
            Mayfly one = swarm[chance.Range(0, swarm.Count)];
            Mayfly other = swarm[chance.Range(0, swarm.Count)];
            // Nothing is taken out of swarm, so destroyed ones must compare equal to null.
            if (one == null || other == null)
            {
                return;
            }

            // Numbers from 10 on do nothing. Changes can cause steps that meddle again, and this
            // lets such chains die out.
            switch (chance.Range(0, 20))
            {
                case 0 when swarm.Count < 3000: one.Object.Clone(); break;
                case 1 when swarm.Count < 3000: one.Object.Clone(other.Object); break;
                case 2: one.Object.Destroy(); break;
                case 3: one.Destroy(); break;
                case 4 or 5: one.Object.Active = !one.Object.Active; break;
                case 6 or 7: one.Enabled = !one.Enabled; break;
                // Without the guard an object could become its own ancestor.
                case 8 when !IsBelow(other.Object, one.Object): one.Object.Parent = other.Object; break;
                case 9: one.Object.Parent = null; break;
            }
        };
        for (int frame = 0; frame < 100; frame++)
        {
            for (int i = 0; i < 5; i++)
            {
                world.Add(new SceneObject($"{frame}")).Add<Mayfly>();
            }

            world.Frame();
            Assert.All(swarm.Where(one => one != null), one => Assert.Equal(one.Enabled && one.Object.ActiveInScene, one.IsAwake));
            Assert.Equal(swarm.Count(one => one != null && one.Object.ActiveInScene), world.FindAll<Mayfly>().Count);
        }
    }

    private static bool IsBelow(SceneObject thing, SceneObject top) => thing == top || (thing.Parent is { } parent && IsBelow(parent, top));
}
