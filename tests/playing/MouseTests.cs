/*
 * Plays levels with a simulated mouse, its wheel and the device's hand, and checks what becomes of
 * the level, the view or the touches. A test must fill the world field first, mostly through Open,
 * because the helpers all work on it. Drag and Glide move the pointer between places that PixelOf
 * looks up by name, and WaitFor runs the world until the level is decided. Several tests rest on
 * one rule: a right click leaves a touch behind after the button is up.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Whoever has nothing but a mouse and a keyboard can do all that fingers and phones do.</summary>
public sealed class MouseTests
{
    /// <summary>
    /// Null until the test sets it. The test framework makes a new instance for each test, so no
    /// world is carried over.
    /// </summary>
    private World world = null!;

    /// <summary>
    /// Read anew from the current world, so it stays right when a test replaces that world.
    /// </summary>
    private Mouse Mouse => world.Device.Mouse;

    /// <summary>The right button puts down a finger that stays, also after it has been moved.</summary>
    [Fact]
    public void A_second_finger_holds_the_gate()
    {
        Open("GateHouse");
        Mouse.PressRight(PixelOf("Gate"));
        // The button is still down here, so the finger travels along, and it stays 300 pixels
        // further on when the button is released.
        Glide(PixelOf("Gate") + new Vector2(0, 300));
        Mouse.ReleaseRight();
        Drag("Knight", "Charlotte");
        WaitFor(Outcome.Won);
    }

    /// <summary>
    /// Unlike at the gate, the finger is not moved: it rests on the owl while the left button drags
    /// the thief.
    /// </summary>
    [Fact]
    public void A_second_finger_keeps_the_owl_quiet()
    {
        Open("Hush");
        Vector2 owl = PixelOf("Owl");
        Mouse.PressRight(owl);
        Mouse.ReleaseRight();
        Drag("Thief", "Box");
        WaitFor(Outcome.Won);
    }

    /// <summary>
    /// The sky must turn although the pointer is pressed away from the finger, and a single touch
    /// at the end shows that the press has not added another.
    /// </summary>
    [Fact]
    public void The_pointer_takes_over_what_the_second_finger_holds()
    {
        Open("Level275");
        Mouse.PressRight(PixelOf("Air"));
        Mouse.ReleaseRight();
        world.Run(5);
        Glide(new Vector2(100, 700));
        Mouse.Press(world.Device.Pointer);
        Glide(new Vector2(600, 700));
        Assert.NotEqual(0, world.Find<Level275Sky>()!.CurrentAngle);
        Assert.Single(world.Device.Touches);
    }

    /// <summary>Also when he is pressed right where that finger rests, which lifts it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void The_pointer_drags_on_what_the_second_finger_has_touched(float beside)
    {
        Open("Level57");
        Glide(PixelOf("Cloud"));
        Mouse.PressRight(world.Device.Pointer);
        Mouse.ReleaseRight();
        world.Run(5);
        // Noted before the pointer moves aside. With 60 beside, the pointer goes from 60 to 260
        // pixels right of this place, yet the cloud must end at 200: it follows the way of the
        // pointer and does not jump to it.
        Vector2 before = PixelOf("Cloud"), way = new(200, 0);
        Glide(before + new Vector2(beside, 0));
        Mouse.Press(world.Device.Pointer);
        Glide(world.Device.Pointer + way);
        Assert.True(Vector2.Distance(before + way, PixelOf("Cloud")) < 1, $"{PixelOf("Cloud") - before}");
    }

    /// <summary>The finger that he has put down does not keep him from anything, and is gone in the next scene.</summary>
    [Fact]
    public void Whoever_clicks_the_wrong_button_can_still_play()
    {
        // Starts from the Launch scene instead of Open, because the scene is switched later
        // through the GameManager.
        world = new World(RealGame.Content);
        world.Add(world.Content.Load("Launch"));
        world.Run(60);
        Mouse.PressRight(PixelOf("Hen"));
        Mouse.ReleaseRight();
        world.Run(5);
        Drag("Mat", "Abel");
        world.Run(5);
        Drag("Key", "Lock");
        WaitFor(Outcome.Won);
        Assert.Single(world.Device.Touches);
        GameManager.Instance.SwitchScene("Game");
        world.Run(60);
        Assert.Empty(world.Device.Touches);
    }

    /// <summary>
    /// The spot lies off the centre, at 70 and 60 percent of the screen, since a zoom about the
    /// centre would pass unnoticed there. Turned back by 9 after 3, the view must rest at exactly
    /// 12.8.
    /// </summary>
    [Fact]
    public void The_wheel_zooms_where_the_pointer_is()
    {
        Open("Lookout");
        Vector2 spot = world.ScreenSize * new Vector2(0.7f, 0.6f);
        Vector3 before = world.Camera.ScreenToWorld(spot);
        Mouse.Move(spot);
        Mouse.TurnWheel(3, isTwist: false);
        world.Run(60);
        Assert.InRange(world.Camera.Size, 5, 11);
        Assert.True(Vector3.Distance(before, world.Camera.ScreenToWorld(spot)) < 0.5f);
        Mouse.TurnWheel(-9, isTwist: false);
        world.Run(120);
        Assert.Equal(12.8f, world.Camera.Size);
    }

    /// <summary>Also notch by notch, and right after it was turned elsewhere.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(50)]
    public void The_wheel_pulls_a_lid_open(int pause)
    {
        Open("Level24");
        foreach (string thing in new[] { "Poster", "Chest", "Chest" })
        {
            // Looked up in each round, since the first pull at the chest may have moved what the
            // second one needs.
            Mouse.Move(PixelOf(thing));
            Mouse.TurnWheel(1, isTwist: false);
            world.Run(pause);
        }

        WaitFor(Outcome.Won);
    }

    /// <summary>
    /// The order matters: the cork is twisted in 15 single notches, then the bottle is turned over
    /// and given time, and then it is shaken.
    /// </summary>
    [Fact]
    public void A_bottle_is_twisted_turned_over_and_shaken()
    {
        Open("Bottle");
        Mouse.Move(PixelOf("Cork"));
        for (int i = 0; i < 15; i++)
        {
            Mouse.TurnWheel(1, isTwist: true);
            world.Run(5);
        }

        world.Device.Hand.Turn = 1;
        world.Run(60);
        world.Device.Hand.IsShaking = true;
        WaitFor(Outcome.Won);
    }

    private void Open(string scene)
    {
        world = RealGame.Open(scene);
        world.Run(30);
    }

    /// <summary>
    /// The goal is looked up after the press, so it is the place where it lies once the thing is
    /// held.
    /// </summary>
    private void Drag(string thing, string goal)
    {
        Glide(PixelOf(thing));
        Mouse.Press(world.Device.Pointer);
        Glide(PixelOf(goal));
        Mouse.Release(world.Device.Pointer);
    }

    /// <summary>
    /// Moves in 30 equal steps and lets the world run after each, so that the level sees a movement
    /// and not a leap. From x 100 to 600 that is about 17 pixels a step, and the last step lands on
    /// the goal itself.
    /// </summary>
    private void Glide(Vector2 pixel)
    {
        Vector2 start = world.Device.Pointer;
        for (int i = 1; i <= 30; i++)
        {
            Mouse.Move(Vector2.Lerp(start, pixel, i / 30f));
            world.Run(1);
        }
    }

    /// <summary>
    /// Stops at the first outcome that is not Open, so a wrong one fails at once. After 600 rounds
    /// without any, the comparison fails with Open.
    /// </summary>
    private void WaitFor(Outcome outcome)
    {
        for (int i = 0; i < 600 && world.Find<IPlayable>()!.Outcome == Outcome.Open; i++)
        {
            world.Run(1);
        }

        Assert.Equal(outcome, world.Find<IPlayable>()!.Outcome);
    }

    /// <summary>
    /// Takes the centre of the collider, which may lie apart from the object's own position, and
    /// falls back on that position where there is no collider. The name must exist below the level.
    /// </summary>
    private Vector2 PixelOf(string thing)
    {
        SceneObject found = world.Find<Level>()!.Object.FindBelow(thing)!;
        return world.Camera.WorldToScreen(found.Get<Platform.Physics.Collider>()?.Bounds.Center ?? found.Transform.Position);
    }
}
