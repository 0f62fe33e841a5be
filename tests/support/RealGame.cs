using Platform.Resources;
using Platform.Scene;
using Tamsel;

namespace Tests;

/// <summary>The way of all tests into the game as it is shipped.</summary>
internal static class RealGame
{
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    /// <summary>All its files. Tests share them, and what has been made of them.</summary>
    public static Content Content { get; } = Read([]);

    /// <summary>The same with tiny pictures, for tests that go through all levels: the game draws the pictures of each in advance.</summary>
    public static Content Tiny { get; } = Read([], pixelDensity: 0.02f);

    /// <summary>The same, but the files of a test come first.</summary>
    public static Content With(Files files) => Read([files.Folder]);

    /// <summary>A world with the managers and no scene.</summary>
    public static World Backstage()
    {
        World world = new(Content) { Slips = [] };
        world.Add(Content.Load("Framework"));
        return world;
    }

    /// <summary>A scene after its first frame. A level is inside the game, as in the studio.</summary>
    public static World Open(string scene, bool isStar = false, params string[] given)
    {
        World world = new(Content);
        Shortcut.Prepare(world, scene, isStar, given);
        world.Add(Content.Load(scene));
        world.Run(1);
        return world;
    }

    private static Content Read(string[] first, float pixelDensity = 0.5f) =>
        new([.. first, Path.Combine(Root, "content"), Path.Combine(Root, "game")], typeof(Level).Assembly, typeof(RealGame).Assembly)
        {
            PixelDensity = pixelDensity,
        };

    private static string FindRoot(string folder) => File.Exists(Path.Combine(folder, "Game.slnx")) ? folder : FindRoot(Path.GetDirectoryName(folder)!);
}
