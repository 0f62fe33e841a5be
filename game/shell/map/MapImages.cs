using System.Collections.Concurrent;
using Platform.Resources;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The small pictures of the levels. They are the levels themselves, played for a moment behind the scenes and photographed.
/// They are kept on the disk until anything in the game changes.</summary>
internal sealed class MapImages
{
    private const int FramesToPose = 30;
    private const int FramesToGlance = 10;
    private const int MostGlances = 20;

    /// <summary>So many stages before and behind the present one are in sight when the map opens, or soon after.</summary>
    private const int Neighbours = 12;

    private static readonly Vector2 ScreenSize = new(168, 168 * 16 / 9f);

    /// <summary>Where the figures of a level usually are.</summary>
    private static readonly Box Part = new(new Vector2(0, 51 / 2560f), new Vector2(1, 1560 / 2560f));

    private readonly ConcurrentDictionary<int, Painting?> pictures = [];
    private readonly ConcurrentQueue<(int Level, byte[] Png)> taken = [];
    private readonly Stack<int> wanted = [];
    private readonly Content content = World.Current.Content;
    private readonly string shelf = Path.Combine(World.Current.Device.DataFolder, "map-images");
    private readonly Lazy<string> folder;
    private bool isBusy;

    public MapImages() => folder = new Lazy<string>(() => Path.Combine(shelf, content.Stamp));

    /// <summary>Photographs the stages around one that is being played, so that the map can show them at once.</summary>
    public static void Prepare(LevelData present)
    {
        foreach (LevelData data in LevelMaster.Instance.db.datas)
        {
            if (Math.Abs(data.stage - present.stage) <= Neighbours && User.Instance.IsUnlocked(data.stage))
            {
                Get(data.level);
            }
        }
    }

    /// <summary>Asked for again and again, it is there after a while. What was wanted last comes first.</summary>
    public static Painting? Get(int level)
    {
        MapImages images = World.Current.Own<MapImages>();
        if (images.pictures.TryAdd(level, null))
        {
            images.Want(level);
        }

        while (images.taken.TryDequeue(out (int Level, byte[] Png) photo))
        {
            images.Keep(photo.Level, photo.Png);
        }

        return images.pictures[level];
    }

    private void Want(int level)
    {
        lock (wanted)
        {
            wanted.Push(level);
            if (!isBusy)
            {
                isBusy = true;
                content.Chores.RunGently(Work);
            }
        }
    }

    private int? Next()
    {
        lock (wanted)
        {
            isBusy = wanted.Count > 0 && !content.Chores.IsOver;
            return isBusy ? wanted.Pop() : null;
        }
    }

    private void Work()
    {
        while (Next() is { } level)
        {
            Try(() => pictures[level] = Painting.FromPng(File.ReadAllBytes(PathOf(level))));
            if (pictures[level] is null)
            {
                Try(() => Take(level));
            }
        }
    }

    private static void Play(World stage, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            stage.Frame();
        }
    }

    /// <summary>Plays some frames to find out, since a view moves by whole pixels, and these are large.</summary>
    private static bool IsPanning(World stage)
    {
        Vector3 before = stage.Camera.Transform.Position;
        Play(stage, FramesToGlance);
        return Vector3.Distance(before, stage.Camera.Transform.Position) > 0.01f;
    }

    private void Take(int level)
    {
        World stage = new(content) { ScreenSize = ScreenSize, Failed = _ => { } };
        stage.Add(content.Load($"Level{level}"));
        Play(stage, FramesToPose);

        // A level that opens with a pan is photographed again where the view comes to rest.
        Painting photo = Painting.Of(stage, Part);
        if (IsPanning(stage) && Enumerable.Range(0, MostGlances).Any(_ => !IsPanning(stage)))
        {
            photo = Painting.Of(stage, Part);
        }

        Directory.Delete(stage.Device.DataFolder, recursive: true);
        taken.Enqueue((level, photo.ToPng()));
        pictures[level] = photo;
    }

    /// <summary>Throws away what an earlier state of the game looked like.</summary>
    private void Keep(int level, byte[] png) => Try(() =>
    {
        if (!Directory.Exists(folder.Value))
        {
            Try(() => Directory.Delete(shelf, recursive: true));
            Directory.CreateDirectory(folder.Value);
        }

        File.WriteAllBytes(OwnFile.Claim(PathOf(level)), png);
    });

    private string PathOf(int level) => Path.Combine(folder.Value, $"level{level}.png");

    /// <summary>A full disk or a level that fails costs a picture, and nothing else: whoever plays that level hears of it.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception)
        {
            return;
        }
    }
}
