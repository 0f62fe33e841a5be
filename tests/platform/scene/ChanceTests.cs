/*
 * Pins down the random generators and the small helpers for times, angles, boards and lines. The
 * helpers are given inputs at their limits and compared with exact results. The generator is
 * checked in two ways: by fixed numbers for a seed, and by how evenly many draws are spread.
 */
using System.Numerics;
using Platform.Scene;
using Quorvik.Engine;
using Xunit;

namespace Tests;

public sealed class ChanceTests
{
    /// <summary>Finished stages are made from seeds. If this test fails, it is the generator that must be put right.</summary>
    [Fact]
    public void A_seed_gives_the_same_numbers_for_ever()
    {
        // One generator serves all the draws below, so their order is part of what is fixed.
        RandomEx random = new(334);
        int[] deck = [1, 2, 3, 4, 5, 6, 7, 8];
        random.Shuffle(deck);
        Assert.Equal([3, 6, 1, 2, 5, 8, 4, 7], deck);
        Assert.Equal([87, 68, 15, 98, 23, 27, 34, 1], Enumerable.Range(0, 8).Select(_ => random.Range(0, 100)));
        Assert.Equal(-0.84708511f, random.Range(-1f, 1f), 1e-6f);
        // This range is wider than an int can count.
        Assert.Equal(1661525079, new RandomEx(0).Range(int.MinValue, int.MaxValue));
    }

    [Fact]
    public void Every_number_of_a_range_comes_up_equally_often_and_none_beside_it()
    {
        Chance chance = new(1);
        int[] counts = new int[6];
        for (int i = 0; i < 60000; i++)
        {
            // Draws run from -3 to 2 and are shifted to 0 to 5; a 3 would fall outside the array.
            counts[chance.Range(-3, 3) + 3]++;
            Assert.InRange(chance.Range(0.1f, 0.7f), 0.1f, 0.7f);
        }

        // 60000 draws over 6 numbers make 10000 each, give or take 300.
        Assert.All(counts, count => Assert.InRange(count, 9700, 10300));
        Assert.Equal(5, chance.Range(5, 5));
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(600, "10:00")]
    [InlineData(3600, "1:00:00")]
    [InlineData(3661, "1:01:01")]
    public void Times_are_told_in_minutes_and_seconds(int seconds, string expected) => Assert.Equal(expected, Util.TimeString(seconds));

    /// <summary>
    /// In the last case adding 360 to the tiny negative angle rounds to 360 itself, which must
    /// still come out as 0.
    /// </summary>
    [Theory]
    [InlineData(-90, 0, 270)]
    [InlineData(720, 0, 0)]
    [InlineData(10, 0, 10)]
    [InlineData(190, -180, -170)]
    [InlineData(-0.000001f, 0, 0)]
    public void Angles_are_brought_into_one_turn(float angle, float start, float expected) =>
        Assert.Equal(expected, Util.RoundAngle360(angle, start));

    [Fact]
    public void Boards_turn_by_a_quarter()
    {
        int[,] board = { { 1, 2, 3 }, { 4, 5, 6 } };
        Assert.Equal(new[,] { { 4, 1 }, { 5, 2 }, { 6, 3 } }, Util.RotateClockwise(board));
        Assert.Equal(new[,] { { 3, 6 }, { 2, 5 }, { 1, 4 } }, Util.RotateAnticlockwise(board));
        // The list is a board 2 wide: 1 2 above 3 4 becomes 3 1 above 4 2.
        Assert.Equal([3, 1, 4, 2], Util.RotateClockwise([1, 2, 3, 4], 2));
        Assert.Equal([2, 4, 1, 3], Util.RotateAnticlockwise([1, 2, 3, 4], 2));
    }

    /// <summary>
    /// Touching with an end or lying along the other line is no crossing.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 2, 0, true)]
    [InlineData(2, 0, 2, 2, false)]
    [InlineData(1, 1, 3, 0, false)]
    [InlineData(1, 1, 3, 3, false)]
    public void Lines_cross_only_in_their_midst(float x1, float y1, float x2, float y2, bool expected) =>
        Assert.Equal(expected, Util.IsCrossing(Vector2.Zero, new Vector2(2, 2), new Vector2(x1, y1), new Vector2(x2, y2)));
}
