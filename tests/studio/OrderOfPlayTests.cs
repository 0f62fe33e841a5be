/*
 * Checks that a range or chapter given as an argument expands to scenes in the order in which
 * their levels are played.
 */
using Studio;
using Xunit;

namespace Tests;

public sealed class OrderOfPlayTests
{
    /// <summary>Level 2 is a bonus stage behind stage 3.</summary>
    [Theory]
    [InlineData("1-9", "Level1 Level4 Level3 Level2 Level5")]
    [InlineData("2-3", "Level3 Level2")]
    [InlineData("chapter1", "Level1 Level4 Level3 Level2")]
    [InlineData("chapter2", "Level5")]
    public void Levels_are_chosen_in_the_order_of_play(string word, string expected)
    {
        using Files files = new([
            ("Levels.tsv", "level\tstage\tPrevStage\n1\t1\t0\n2\t1001\t3\n3\t3\t0\n4\t2\t0\n5\t4\t0\n"),
            ("Chapters.tsv", "id\tstage\tland\tsight\troad\tthings\tfigure\n1\t1\t-\t-\t-\t-\t-\n2\t4\t-\t-\t-\t-\t-\n"),
            .. Enumerable.Range(1, 5).Select(level => ($"Level{level}.scene", "<object/>"))]);
        // The stages are played as 1, 2, 3, 1001, 4, which are levels 1, 4, 3, 2, 5. A range means
        // level numbers, so 2-3 leaves out level 4.
        Assert.Equal(expected, string.Join(' ', new Arguments(["sheet", word]).Expand(files.Content, ".scene")));
    }
}
