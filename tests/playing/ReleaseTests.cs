/*
 * Reads the scenes from a content put together without the workshop and build folders, so that
 * whatever they lack there shows up as a mistake.
 */
using Platform.Resources;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class ReleaseTests
{
    /// <summary>Authors have its files at hand, but players do not.</summary>
    [Fact]
    public void No_scene_needs_the_workshop()
    {
        IEnumerable<string> folders = Directory.GetDirectories(Path.Combine(RealGame.Root, "game"))
            .Where(folder => Path.GetFileName(folder) is not ("workshop" or "bin" or "obj"));
        Content shipped = new(folders.Append(Path.Combine(RealGame.Root, "content")), typeof(Level).Assembly);
        Mistakes mistakes = new();
        foreach (string scene in shipped.Names(".scene"))
        {
            shipped.Read(scene, mistakes);
        }

        // Compared as one text, so that a failure lists the mistakes of all scenes together.
        Assert.Equal("", string.Join('\n', mistakes.All));
    }
}
