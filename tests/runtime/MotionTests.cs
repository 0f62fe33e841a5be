/*
 * Feeds pulls and finger moves to a simulated device and checks what the gyro controller and the
 * joypad make of them. xUnit creates the class anew for each case, so the constructor opens a
 * fresh stage and runs two frames before the test begins. A test changes the device first and then
 * runs a frame, because the controllers take in the change only there.
 */
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>What the player does with the device as a whole, and with a stick under his finger.</summary>
public sealed class MotionTests : IDisposable
{
    /// <summary>
    /// The button's middle lies 300 right of the screen's middle, at x 660 on a screen 720 wide.
    /// The last stick case presses there and expects the stick to stay at rest.
    /// </summary>
    private readonly Files files = new(("Rehearsal.scene", DragTests.Rehearsal), ("Levels.tsv", "level\tstage\n1\t1\n"), ("Stage.scene", """
        <object><Level/><GyroController/><Joypad/>
          <object name="Controls"><Canvas/><object name="Button" at="300 0" size="60 60"><Button/></object></object>
        </object>
        """));

    private readonly SceneObject stage;

    public MotionTests()
    {
        stage = files.Open("Stage");
        World.Run(2);
    }

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>A shake turns the pull round, or is more than 2 g away from what was felt of late.</summary>
    [Theory]
    [InlineData("0 -1", "0 -0.1", 0)]
    [InlineData("0 -0.1", "0 0.1", 1)]
    [InlineData("0 -1", "0 -2.9", 0)]
    [InlineData("0 -1", "0 -3.1", 1)]
    public void Shakes_are_counted_from_the_start(string before, string after, int expected)
    {
        GyroController gyro = stage.Get<GyroController>()!;
        Feel("0 1");
        gyro.StartShakeCount();
        Feel(before);
        // Turning from "0 1" to the first pull may itself count as a shake, so the count is taken
        // here and only the difference is compared.
        int first = gyro.ShakeCount;
        // The cases lie close to both limits: from -1 to -2.9 is 1.9 and does not count, to -3.1
        // is 2.1 and does. From -0.1 to 0.1 is a tiny change, but turns round.
        Feel(after);
        Assert.Equal(expected, gyro.ShakeCount - first);
        gyro.EndShakeCount();
        // After the end of counting, even a pull that turns round must leave the count as it was,
        // and the count can still be read.
        Feel("0 1");
        Assert.Equal(expected, gyro.ShakeCount - first);
        gyro.StartShakeCount();
        Assert.Equal(0, gyro.ShakeCount);
    }

    [Fact]
    public void A_paused_level_feels_no_tilt()
    {
        GyroController gyro = stage.Get<GyroController>()!;
        Feel("0.7 -0.7");
        Assert.Equal(0.7f, gyro.Acceleration.X, 0.001f);
        stage.Get<Level>()!.Pause();
        // No frame runs after the pause, so the reading itself must heed it, though the device
        // still pulls.
        Assert.Equal(Vector3.Zero, gyro.Acceleration);
    }

    /// <summary>On a screen of 720 x 1280 pixels, with lengths in shares of its width.</summary>
    [Theory]
    [InlineData(360, 640, 0, 0, "0 0")]
    [InlineData(360, 640, 1, 0, "0.01 0")]
    [InlineData(360, 640, 72, 0, "0.1 0")]
    [InlineData(360, 640, -72, 72, "-0.1 0.1")]
    [InlineData(360, 640, 0, 600, "0 0.2")]
    [InlineData(660, 640, -72, 0, "0 0")]
    public void The_stick_points_from_where_the_finger_began(float x, float y, float right, float up, string expected)
    {
        Joypad stick = stage.Get<Joypad>()!;
        World.Device.Press(1, new Vector2(x, y));
        // The press gets a frame of its own, so that the stick knows where the finger began before
        // it moves.
        World.Frame();
        World.Device.Move(1, new Vector2(x + right, y + up));
        World.Frame();
        // 72 of 720 pixels give 0.1. One pixel would be 0.0014 but is raised to 0.01, and 600
        // pixels would be 0.83 but are held at 0.2.
        Assert.Equal(expected, $"{MathF.Round(stick.V.X, 3)} {MathF.Round(stick.V.Y, 3)}");
        // The finger is still down here, so it is the lock that brings the stick to rest.
        stage.Get<Level>()!.SetInputState(false);
        World.Frame();
        Assert.Equal(Vector2.Zero, stick.V);
    }

    private void Feel(string pull)
    {
        float[] numbers = [.. pull.Split(' ').Select(float.Parse)];
        World.Device.Acceleration = new Vector3(numbers[0], numbers[1], 0);
        World.Frame();
    }
}
