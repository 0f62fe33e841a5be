using System.Globalization;
using Platform.Resources;

namespace Quorvik.Engine;

/// <summary>All texts of the game in one language, put together from the text files. What a language lacks shows in English.</summary>
internal sealed class MessageTable
{
    private const string Fallback = "en";

    private readonly Dictionary<int, string> messages = [];
    private readonly Dictionary<string, string> labels = [];
    private readonly Dictionary<int, int> stages;

    public MessageTable(Content content, string language)
    {
        stages = ReadStages(content);
        foreach (string file in content.Names(".texts"))
        {
            foreach (IGrouping<string, TextLine> text in content.Texts(file)
                .Where(line => line.Text != "" && (line.Language == language || line.Language == Fallback)).GroupBy(line => line.Heading))
            {
                Add(file, text.Key, text.FirstOrDefault(line => line.Language == language, text.First()).Text);
            }
        }
    }

    public string? this[int id] => messages.GetValueOrDefault(id);

    /// <summary>A text that belongs to a scene alone and has no number.</summary>
    public string? Label(string scene, string word) => labels.GetValueOrDefault($"{scene}/{word}");

    private static Dictionary<int, int> ReadStages(Content content) => (content.Text("Levels", ".tsv") ?? "").Split('\n').Skip(1)
        .Select(row => row.Split('\t')).Where(row => row.Length > 1).ToDictionary(row => Number(row[0]), row => Number(row[1]));

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private void Add(string file, string heading, string text)
    {
        text = text.Replace("\\n", "\n").Replace('|', '\u200B'); // Thai has no blanks: the mark tells where a line may break
        if (IdOf(file, heading) is { } id)
        {
            messages.TryAdd(id, text);
        }
        else
        {
            labels.TryAdd($"{file}/{heading}", text);
        }
    }

    /// <summary>The number by which the code asks for the text.</summary>
    internal int? IdOf(string file, string heading)
    {
        if (int.TryParse(heading, CultureInfo.InvariantCulture, out int id))
        {
            return id;
        }

        if (!file.StartsWith("Level") || !int.TryParse(file[5..], CultureInfo.InvariantCulture, out int level))
        {
            return null;
        }

        return heading switch
        {
            "title" => level < 294 ? (3 * level) + 98 : level + 60000,
            "hint1" => level < 294 ? (3 * level) + 99 : level + 70000,
            "hint2" => level < 294 ? (3 * level) + 100 : level + 80000,
            "done" when stages.TryGetValue(level, out int stage) => stage + 1000,
            "star" when stages.TryGetValue(level, out int stage) => stage + 20000,
            _ => null,
        };
    }
}
