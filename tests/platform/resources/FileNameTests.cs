/*
 * Checks that folders in a path count when a file is looked up: Maze/Solutions/8 gives null
 * instead of falling back to Maze-8.json.
 */
using Xunit;

namespace Tests;

public class FileNameTests
{
    [Theory]
    [InlineData("Maze/7", "stage")]
    [InlineData("Maze/Solutions/7", "solution")]
    [InlineData("Maze/Solutions/8", null)]
    public void Paths_that_end_in_the_same_number_are_different_files(string path, string? expected)
    {
        using Files files = new(("Maze-7.json", "stage"), ("Maze-Solutions-7.json", "solution"), ("Maze-8.json", "stage"));
        Assert.Equal(expected, files.Content.Text(path, ".json"));
    }
}
