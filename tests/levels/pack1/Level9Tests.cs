/*
 * Draws lines between apples with one finger in the real level and follows the outcome together
 * with the sign of trouble. A wrong line loses only for a moment: after 1.2 s the level is open
 * again with its lines emptied, and a right line can still win it.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Connects apples under the header of the game, which tells when a line was wrong.</summary>
public sealed class Level9Tests
{
    private readonly World world = RealGame.Open("Level9");
    /// <summary>
    /// Has to stay below the field above, since initializers run in the order of the text and the
    /// level is there only once the game is open.
    /// </summary>
    private readonly SceneObject level = GameController.Instance.level.Object;

    [Fact]
    public void Whoever_has_met_the_worm_may_draw_again()
    {
        Draw("Apple1", "Home");
        Assert.Equal((Outcome.Lost, false), Look());
        world.RunSeconds(1.2f);
        Assert.Equal((Outcome.Open, true), Look());
        Assert.All(level.GetBelow<LineDrawer>()!.lineRenderers, line => Assert.Empty(line.Points));
        // A press and release on one apple joins nothing and leaves the outcome open.
        Draw("Apple1");
        Assert.Equal((Outcome.Open, true), Look());
        Draw("Apple1", "Apple2");
        world.RunSeconds(5);
        Assert.Equal((Outcome.Won, false), Look());
    }

    private (Outcome Outcome, bool IsSweating) Look() => (level.Get<IPlayable>()!.Outcome, level.FindBelow("Trouble")!.Active);

    private void Draw(params string[] apples)
    {
        Vector2 place = default;
        foreach (string apple in apples)
        {
            place = world.Camera.WorldToScreen(level.FindBelow(apple)!.Transform.Position);
            if (apple == apples[0])
            {
                world.Device.Press(1, place);
            }
            else
            {
                world.Device.Move(1, place);
            }

            // Lets the game see the finger on this apple before it goes on to the next.
            world.RunSeconds(0.05f);
        }

        world.Device.Release(1, place);
        world.RunSeconds(0.5f);
    }
}
