/*
 * Plays level 9 inside the real framework and game scenes, drawing lines between apples with a
 * simulated finger. A wrong line loses only for a moment, after which the level must be open,
 * without lines and ready to be won. Draw turns names into places on the screen, and Look reads
 * the outcome and the sign of trouble together.
 */
using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Connects apples under the header of the game, which tells when a line was wrong.</summary>
public sealed class AppleTests
{
    private readonly World world = new(new Content([Path.Combine(GameTests.Root, "content"), Path.Combine(GameTests.Root, "game")], typeof(GameController).Assembly));
    private readonly SceneObject level;

    public AppleTests()
    {
        world.Add(world.Content.Load("Framework"));
        // The level number is set before the game scene is loaded, and the level itself is added
        // last.
        User.Instance.currentLevel = 0;
        world.Add(world.Content.Load("Game"));
        level = world.Add(world.Content.Load("Level9"));
        Run(1);
    }

    [Fact]
    public void Whoever_has_met_the_worm_may_draw_again()
    {
        Draw("Apple1", "Home");
        // The loss shows at once, but the sign of trouble appears only when the level opens again.
        Assert.Equal((Outcome.Lost, false), Look());
        Run(1.2f);
        Assert.Equal((Outcome.Open, true), Look());
        Assert.All(level.GetBelow<LineDrawer>()!.lineRenderers, line => Assert.Empty(line.Points));
        // Pressing and releasing on a single apple is no line, so it must not count as wrong.
        Draw("Apple1");
        Assert.Equal((Outcome.Open, true), Look());
        Draw("Apple1", "Apple2");
        Run(5);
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

            // A few frames after each point let the game see the finger there before it moves on.
            Run(0.05f);
        }

        world.Device.Release(1, place);
        Run(0.5f);
    }

    private void Run(float seconds)
    {
        // A fraction of a frame counts as a whole one, so the time is never shorter than asked
        // for.
        for (int i = 0; i < seconds * World.FramesPerSecond; i++)
        {
            world.Frame();
        }
    }
}
