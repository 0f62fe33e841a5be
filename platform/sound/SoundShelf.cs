using Platform.Resources;
using Platform.Scene;

namespace Platform.Sounds;

/// <summary>Finds sounds by their names. Recipes in a file called like a scene belong to that scene, all others are shared.</summary>
internal sealed class SoundShelf
{
    private const int KeptScenes = 4;

    private readonly IReadOnlyDictionary<string, string> files;
    private readonly string[] shared;
    private readonly Dictionary<string, string> scores = new(StringComparer.OrdinalIgnoreCase);
    private readonly FileCache<SoundBook> books;
    private readonly FileCache<Sound> tracks;
    private readonly List<string> latest = [];

    /// <param name="files">All files of the game, by their names.</param>
    public SoundShelf(IReadOnlyDictionary<string, string> files)
    {
        this.files = files;
        shared = [.. files.Where(file => file.Key.EndsWith(".sounds") && !files.ContainsKey(Path.ChangeExtension(file.Key, ".scene")))
            .Select(file => file.Value).Order()];
        foreach ((string file, string path) in files.Where(file => file.Key.EndsWith(".score")))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            foreach (string word in name.Split('-', 2).Append(name)) // "03-market-day" is also known as "03" and as "market-day"
            {
                scores.TryAdd(word, path);
            }
        }

        books = new FileCache<SoundBook>(path => new SoundBook(path, isShared: shared.Contains(path), FindInstrument));
        tracks = new FileCache<Sound>(path => new Sound(Path.GetFileNameWithoutExtension(path), () => new ScoreReader(name => FindInstrument(name)).Read(path)));
    }

    /// <summary>What every scene may play. Instruments, written small, are not meant for it.</summary>
    public IEnumerable<Sound> Effects => Shared.Where(sound => char.IsUpper(sound.Name[0]));

    private IEnumerable<Sound> Shared => shared.SelectMany(path => books.Get(path).All);

    public IEnumerable<Sound> In(string file) => books.Get(files[file + ".sounds"]).All;

    /// <summary>The effects that a scene has for itself, also those which only its scripts name.</summary>
    public IEnumerable<Sound> OwnOf(string scene) => files.ContainsKey(scene + ".sounds") ? In(scene) : [];

    /// <exception cref="FormatException">It is written in a wrong way.</exception>
    public Sound? Find(string path, SceneObject? owner)
    {
        int slash = path.LastIndexOf('/');
        string name = path[(slash + 1)..];
        Sound? sound = slash > 0 ? FindOwn(path[..slash], name) : null;
        for (; sound is null && owner is not null; owner = owner.Parent)
        {
            sound = FindOwn(owner.Name, name);
        }

        sound ??= FindShared(name) ?? (scores.TryGetValue(name, out string? score) ? tracks.Get(score) : null);
        _ = sound is { IsMusic: false } ? sound.Score : null; // tells mistakes now and not when it plays; a long score is read meanwhile
        return sound;
    }

    /// <summary>That scene is about to be played. Only the last few keep the samples of their own sounds: those of all would fill the memory.</summary>
    public void MakeRoomFor(string scene)
    {
        lock (latest)
        {
            if (files.ContainsKey(scene + ".sounds"))
            {
                latest.Remove(scene);
                latest.Add(scene);
            }

            if (latest.Count > KeptScenes)
            {
                In(latest[0]).ToList().ForEach(sound => sound.Forget());
                latest.RemoveAt(0);
            }
        }
    }

    private Sound? FindOwn(string scene, string name) =>
        files.TryGetValue(scene[(scene.LastIndexOf('/') + 1)..] + ".sounds", out string? path) ? books.Get(path).Find(name) : null;

    private Sound? FindShared(string name) =>
        shared.Select(path => books.Get(path).Find(name)).FirstOrDefault(sound => sound is not null);

    private Recipe FindInstrument(string name, string place = "") => FindShared(name)?.Recipe ?? throw new FormatException(
        $"{place}there is no instrument '{name}'" + Mistakes.Propose(name, Shared.Select(sound => sound.Name)));
}
