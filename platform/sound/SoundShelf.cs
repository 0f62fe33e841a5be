using Platform.Resources;

namespace Platform.Sounds;

/// <summary>Finds sounds by their names. Recipes in a file called like a scene belong to that scene, all others are shared.</summary>
internal sealed class SoundShelf
{
    private readonly IReadOnlyDictionary<string, string> files;
    private readonly string[] shared;
    private readonly Dictionary<string, string> scores = new(StringComparer.OrdinalIgnoreCase);
    private readonly FileCache<SoundBook> books;
    private readonly FileCache<Sound> tracks;

    /// <param name="files">All files of the game, by their names.</param>
    public SoundShelf(IReadOnlyDictionary<string, string> files)
    {
        this.files = files;
        shared = [.. files.Where(file => file.Key.EndsWith(".sounds") && !files.ContainsKey(Path.ChangeExtension(file.Key, ".scene")))
            .Select(file => file.Value)];
        foreach ((string file, string path) in files.Where(file => file.Key.EndsWith(".score")))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            foreach (string word in name.Split('-', 2).Append(name)) // "03-market-day" is also known as "03" and as "market-day"
            {
                scores.TryAdd(word, path);
            }
        }

        books = new FileCache<SoundBook>(path => new SoundBook(path, isShared: shared.Contains(path), FindInstrument));
        tracks = new FileCache<Sound>(path => new Sound(Path.GetFileNameWithoutExtension(path), () => new ScoreReader(FindInstrument).Read(path)));
    }

    /// <summary>The names that every scene may use.</summary>
    public IEnumerable<string> Names => shared.SelectMany(path => books.Get(path).All).Select(sound => sound.Name).Concat(scores.Keys);

    public IEnumerable<Sound> In(string file) => books.Get(files[file + ".sounds"]).All;

    public Sound? Find(string path)
    {
        string[] words = path.Split('/');
        Sound? own = words.Length > 1 && files.TryGetValue(words[^2] + ".sounds", out string? file) ? books.Get(file).Find(words[^1]) : null;
        return own ?? FindShared(words[^1]) ?? (scores.TryGetValue(words[^1], out string? score) ? tracks.Get(score) : null);
    }

    private Sound? FindShared(string name) =>
        shared.Select(path => books.Get(path).Find(name)).FirstOrDefault(sound => sound is not null);

    private Recipe FindInstrument(string name) =>
        FindShared(name)?.Recipe ?? throw new FormatException($"there is no instrument '{name}'" + Mistakes.Propose(name, Names));
}
