/*
 * Checks how many frames Pace asks for when it is told the time of each picture, in seconds.
 */
using Platform.Scene;
using Xunit;

namespace Tests;

public sealed class PaceTests
{
    [Theory]
    [InlineData(20)]
    [InlineData(59.94)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(1000)]
    public void Sixty_frames_a_second_whatever_the_display_does(double pictures)
    {
        Pace pace = new();
        int frames = 0;
        for (int i = 0; i <= 10 * pictures; i++)
        {
            frames += pace.Advance(i / pictures);
        }

        // Ten seconds make 600 frames; the first picture and rounding may add two.
        Assert.InRange(frames, 600, 602);
    }

    [Fact]
    public void A_display_that_wavers_shows_each_frame_once()
    {
        Pace pace = new();
        Random random = new(1);
        for (int i = 0; i < 1000; i++)
        {
            // Each picture is up to 0.4 of a frame late.
            Assert.Equal(1, pace.Advance((i + (random.NextDouble() * 0.4)) / 60));
        }
    }

    [Fact]
    public void Nobody_catches_up_after_a_long_absence()
    {
        Pace pace = new();
        pace.Advance(0);
        Assert.Equal(12, pace.Advance(0.2));
        // 0.2 seconds are made up in full as 12 frames, but a gap of nearly 100 seconds gives just
        // one, and the next picture owes nothing.
        Assert.Equal(1, pace.Advance(100));
        Assert.Equal(1, pace.Advance(100 + (1 / 60.0)));
    }
}
