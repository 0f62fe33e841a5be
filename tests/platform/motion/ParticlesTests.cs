/*
 * Checks a cloud of particles by what reaches the screen: a scene with red, motionless drops is
 * run for some frames, then IsSeen draws the world and looks at one pixel near the middle. The
 * drops live one second, so a run of more than 60 frames outlasts those already there. The
 * constructor opens the scene anew for each test case, and Dispose ends it.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Motion;
using Platform.Scene;
using SkiaSharp;
using Xunit;

namespace Tests;

public sealed class ParticlesTests : IDisposable
{
    private readonly Files files = new(
        ("Dot.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="#FF0000"/></svg>"""),
        ("Rain.scene", """<object><object name="Drops"><Particles sprite="Dot" speed="0 0" life="1 1"/></object></object>"""));

    private readonly Particles drops;

    public ParticlesTests() => drops = files.Open("Rain").GetBelow<Particles>()!;

    public void Dispose() => files.Dispose();

    /// <summary>What is seen a moment after the cloud is shown again, and what is left a second and a half later.</summary>
    [Theory]
    [InlineData(0, 0, true, false, false)]
    [InlineData(1, 0, true, true, false)]
    [InlineData(0, 10, true, true, true)]
    [InlineData(0, 10, false, true, false)]
    public void They_come_and_go(int burst, float rate, bool loop, bool first, bool later)
    {
        (drops.Burst, drops.Rate) = (burst, rate);
        (drops.Object.Active, drops.Object.Active) = (false, true);
        files.World.Run(3);
        // Loop is turned off only after the first drop has come, so the last row sees that one and
        // then nothing new.
        drops.Loop = loop;
        Assert.Equal(first, IsSeen());
        files.World.Run(90);
        Assert.Equal(later, IsSeen());
    }

    [Fact]
    public void They_leave_a_shuffle_alone()
    {
        drops.Rate = 10;
        files.World.Run(30);
        Assert.True(IsSeen());
        // A new world over the same content starts with the same random numbers, so equal values
        // show that thirty frames of drops took none from World.Random.
        Assert.Equal(new World(files.Content).Random.Value, files.World.Random.Value);
    }

    [Fact]
    public void Their_number_can_be_changed_while_they_come()
    {
        drops.Rate = 10;
        files.World.Run(30);
        Assert.True(IsSeen());
        drops.Max = 0;
        files.World.Run(70);
        Assert.False(IsSeen());
        drops.Max = 1;
        files.World.Run(10);
        Assert.True(IsSeen());
        drops.Rate = 0;
        files.World.Run(70);
        Assert.False(IsSeen());
    }

    private bool IsSeen()
    {
        using SKBitmap picture = new(20, 20);
        using SKCanvas canvas = new(picture);
        using Painter painter = new();
        files.World.ScreenSize = new Vector2(20, 20);
        files.World.Camera.Size = 1;
        painter.Draw(files.World, canvas);
        return picture.GetPixel(12, 12).Red == 255;
    }
}
