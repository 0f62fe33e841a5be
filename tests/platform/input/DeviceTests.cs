/*
 * Checks how the device turns presses, mouse buttons, the wheel and the tilt of the hand into
 * touches and a pull that the game reads frame by frame. The tests call the device first and then
 * run frames, because a step shows in Touches only once a frame has taken it up. Play writes the
 * phases of each frame as text, Apart measures the first two fingers, and CountShakes watches the
 * pull.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Xunit;

namespace Tests;

/// <summary>
/// The test runner makes a new object for each test, so every test has its own world, and Dispose
/// closes its files.
/// </summary>
public sealed class DeviceTests : IDisposable
{
    private const float Unit = 50; // pixels to a unit of the world

    private readonly Files files = new();

    private static Vector2 Middle => new(360, 640);

    private World World => files.World;

    private Device Device => World.Device;

    public void Dispose() => files.Dispose();

    [Fact]
    public void Each_step_of_a_finger_is_seen_however_fast_it_was()
    {
        // Steps wait in line, so a finger never begins and ends in one frame. The second press and
        // the second release add nothing, and the move shows no phase of its own. Finger 7 waits
        // behind the second press of finger 0, and both begin in the third frame.
        Device.Press(0, Middle);
        Device.Press(0, Middle);
        Device.Move(0, Vector2.Zero);
        Device.Release(0, Vector2.Zero);
        Device.Release(0, Vector2.Zero);
        Device.Press(0, Middle);
        Device.Press(7, Middle);
        Assert.Equal(["0 Began", "0 Ended", "0 Began, 7 Began", "0 Stationary, 7 Stationary"], Play(4));

        Device.Cancel();
        // The finger is already gone, so its late release gives an empty frame.
        Device.Release(0, Middle);
        Assert.Equal(["0 Canceled, 7 Canceled", ""], Play(2));
    }

    [Fact]
    public void The_right_button_puts_down_a_finger_that_stays()
    {
        // The finger follows the mouse while the right button is down, to 101 101, and stays there
        // when the mouse goes on. It comes first in Touches because it was put down before finger
        // 0.
        Click(new(100, 100));
        Device.Mouse.Press(Middle);
        Device.Mouse.Move(Vector2.Zero);
        Play(9);
        Assert.Equal([new(4, TouchPhase.Stationary, new(101, 101)), new(0, TouchPhase.Stationary, default)], Device.Touches);

        // A click far away moves the finger there. It counts as newly put down and so comes after
        // finger 0.
        Click(new(600, 100));
        Play(9);
        Assert.Equal(new Vector2(601, 101), Device.Touches[1].Position);

        // A click next to the finger, here 4 pixels off, takes it away.
        Click(new(605, 100));
        Device.Mouse.Release(default);
        Play(2);
        Assert.Empty(Device.Touches);

        Click(Middle);
        Play(2);
        // The left button does the same on a finger that stays, and puts down none of its own.
        Device.Mouse.Press(Middle);
        Assert.Equal(["4 Ended", ""], Play(2));

        void Click(Vector2 pixel)
        {
            Device.Mouse.PressRight(pixel);
            Device.Mouse.Move(pixel + Vector2.One);
            Device.Mouse.ReleaseRight();
            Device.Mouse.Move(Middle);
        }
    }

    [Fact]
    public void Ctrl_keeps_the_fingers_of_the_left_button_until_it_is_let_go()
    {
        Device.Mouse.KeepsFingers = true;
        foreach (Vector2 pixel in new[] { Middle, Vector2.One })
        {
            Device.Mouse.Move(pixel);
            Device.Mouse.Press(pixel);
            Device.Mouse.Release(pixel);
        }

        Device.Mouse.Press(Vector2.Zero);
        Play(3);
        // The two released fingers are kept, the one still held is not. The third has id 5, as the
        // next frame shows, since 2 to 4 belong to the wheel and the right button.
        Assert.Equal([(Middle, true), (Vector2.One, true), (Vector2.Zero, false)], Device.Touches.Select(touch => (touch.Position, Device.Mouse.IsKept(touch))));

        Device.Mouse.KeepsFingers = false;
        Assert.Equal(["0 Ended, 1 Ended, 5 Stationary"], Play(1));
        Device.Mouse.Release(Vector2.Zero);
        Assert.Equal(["5 Ended", ""], Play(2));
    }

    [Fact]
    public void The_wheel_parts_two_fingers_upwards_and_sideways_and_grips_anew()
    {
        Vector2 parted = default;
        int grips = 0;
        Device.Pointer = Middle;
        for (int notch = 0; notch < 20; notch++)
        {
            Device.Mouse.TurnWheel(1, isTwist: false);
            for (int frame = 0; frame < 5; frame++)
            {
                Vector2 before = Apart();
                World.Frame();
                // Only frames in which both fingers move count as parting. The jump to a new grip
                // would otherwise spoil the sum.
                if (Device.Touches is [{ Phase: TouchPhase.Moved }, { Phase: TouchPhase.Moved }])
                {
                    Vector2 step = Apart() - before;
                    Assert.True(step.X >= step.Y && step.Y >= 0, $"{step}");
                    Assert.True(Apart().Y >= Apart().X);
                    parted += step / Unit;
                }
                else if (Device.Touches is [{ Phase: TouchPhase.Began }, ..])
                {
                    // Each new grip starts with the fingers close together, less than 3 units or
                    // 150 pixels apart, so there is room to part again.
                    grips++;
                    Assert.True(Apart().Length() < 3 * Unit);
                }
            }
        }

        // Twenty notches need more way than one grip has, so it is made up of three or four.
        Assert.InRange(parted.X, 25, 33);
        Assert.InRange(grips, 3, 4);
        Play(70);
        Assert.Empty(Device.Touches);

        // A negative turn starts wide and closes; the first frame is run to read the width before
        // it shrinks.
        Device.Mouse.TurnWheel(-4, isTwist: false);
        Play(1);
        Vector2 wide = Apart();
        Play(20);
        Assert.InRange(wide.X - Apart().X, 6 * Unit, 7 * Unit);
    }

    [Fact]
    public void The_wheel_turns_two_fingers_also_around_a_held_thing()
    {
        Device.Mouse.Press(Middle);
        Device.Mouse.TurnWheel(1, isTwist: true);
        Play(1);
        float before = MathF.Atan2(Apart().Y, Apart().X);
        Device.Mouse.TurnWheel(5, isTwist: true);
        // The angle between the fingers grows by a quarter turn while the left finger stays down.
        Play(20);
        Assert.Equal(MathF.PI / 2, MathF.Atan2(Apart().Y, Apart().X) - before, 0.01f);
    }

    [Fact]
    public void The_hand_tilts_smoothly_and_turns_over_without_tilting()
    {
        Device.Hand.Tilt = 0.7f;
        for (int frame = 0; frame < 30; frame++)
        {
            float before = Device.Acceleration.X;
            World.Frame();
            // The pull may grow by at most 0.11 in a frame and never fall back on its way to 0.7.
            Assert.InRange(Device.Acceleration.X - before, 0, 0.11f);
        }

        // Tilting turns the pull without changing its strength, so with 0.7 sideways about 0.71 is
        // left downwards.
        Assert.Equal(1, Device.Acceleration.Length(), 0.001f);
        Assert.Equal(0.7f, Device.Acceleration.X, 0.01f);

        (Device.Hand.Tilt, Device.Hand.Turn) = (0, 1);
        Play(60);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitY, Device.Acceleration), 0.001f);
        Device.Hand.Turn = 0;
        Play(60);
        // Compared without tolerance: back at rest, no rounding may be left over.
        Assert.Equal(-Vector3.UnitY, Device.Acceleration);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.7f, 0)]
    [InlineData(-0.7f, 1)]
    public void Each_shake_turns_the_pull_around_once(float tilt, float turn)
    {
        (Device.Hand.Tilt, Device.Hand.Turn) = (tilt, turn);
        // The hand needs time to reach its tilt, or that movement would run into the count.
        Play(60);
        Assert.Equal(0, CountShakes());
        Device.Hand.Shake(1);
        Assert.Equal(1, CountShakes());
        Device.Hand.Shake(7);
        Play(3);
        // Added while the seven are still going on, these join them, and 7 + 3 = 10 are counted.
        Device.Hand.Shake(3);
        Assert.Equal(10, CountShakes());
        Device.Hand.IsShaking = true;
        Assert.InRange(CountShakes(), 15, 25);
    }

    /// <summary>Here it answers only after the game has gone on.</summary>
    [Fact]
    public void Nobody_waits_for_the_system_to_tell_whether_its_sound_is_off()
    {
        using ManualResetEventSlim gate = new();
        Device.IsSystemMuted = () =>
        {
            gate.Wait();
            return true;
        };
        // Asking must not run the function on this thread: the gate opens only in the next line,
        // so the test would hang here.
        Assert.False(Device.IsMuted);
        gate.Set();
        Assert.True(SpinWait.SpinUntil(() => Device.IsMuted, TimeSpan.FromMinutes(1)));
    }

    /// <summary>
    /// Counts the frames in which the pull turns by more than a right angle, which is when the dot
    /// product of the old and the new one is negative. It watches 120 frames, so shakes that take
    /// longer are not counted.
    /// </summary>
    private int CountShakes()
    {
        int count = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            Vector3 before = Device.Acceleration;
            World.Frame();
            count += Vector3.Dot(before, Device.Acceleration) < 0 ? 1 : 0;
        }

        return count;
    }

    /// <summary>From the first to the last finger.</summary>
    private Vector2 Apart() => Device.Touches.Count < 2 ? default : Device.Touches[1].Position - Device.Touches[0].Position;

    /// <summary>
    /// The frames run at once, since the array is filled before it is returned, and callers may
    /// ignore the result. A frame without fingers gives an empty text.
    /// </summary>
    private string[] Play(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        World.Frame();
        return string.Join(", ", Device.Touches.Select(touch => $"{touch.Id} {touch.Phase}"));
    })];
}
