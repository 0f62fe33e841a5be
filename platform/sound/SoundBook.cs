using Platform.Resources;

namespace Platform.Sounds;

/// <summary>A file of recipes. Each is an effect, and an instrument for the others and for scores.</summary>
internal sealed class SoundBook
{
    private readonly Dictionary<string, Sound> sounds = [];

    /// <param name="path">The file.</param>
    /// <param name="isShared">Whether its sounds are known by their names alone, or by that of the file too.</param>
    /// <param name="findOther">Looks up an instrument that is written elsewhere.</param>
    public SoundBook(string path, bool isShared, Func<string, string, Recipe> findOther)
    {
        string prefix = isShared ? "" : Path.GetFileNameWithoutExtension(path) + "/";
        Recipe? recipe = null;
        Words.ForEachLine(path, line =>
        {
            if (line.StartsWith('['))
            {
                recipe = Begin(line.Split(']')[0][1..]);
            }
            else
            {
                (recipe ?? throw new FormatException("a recipe begins with its [name]")).Read(line);
            }
        });

        Recipe Begin(string name)
        {
            Recipe next = new();
            Sound sound = new(prefix + name, () => new ScoreReader(FindInstrument).Read(next), next);
            return sounds.TryAdd(name, sound) ? next : throw new FormatException($"there are two recipes [{name}]");
        }

        Recipe FindInstrument(string name) => Find(name)?.Recipe ?? findOther(name, $"{Path.GetFileName(path)}: ");
    }

    public IEnumerable<Sound> All => sounds.Values;

    public Sound? Find(string name) => sounds.GetValueOrDefault(name);
}
