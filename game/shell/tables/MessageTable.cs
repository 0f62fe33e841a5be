using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.CompilerServices;
using Platform.Resources;

namespace Tamsel.Data;

/// <summary>All texts of the game in one language, put together from the text files. What a language lacks shows in English.</summary>
internal sealed class MessageTable
{
    private const string Fallback = "en";

    private static readonly ConditionalWeakTable<Content, ConcurrentDictionary<string, Lazy<MessageTable>>> Tables = [];

    private readonly Dictionary<int, string> messages = [];
    private readonly Dictionary<string, string> labels = [];
    private readonly LevelDatabase levels;

    private MessageTable(Content content, string language)
    {
        levels = new LevelDatabase(content);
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

    /// <summary>Reading all text files takes long, so the worlds that play the same files share one table for each language.</summary>
    public static MessageTable Of(Content content, string language) =>
        Tables.GetOrCreateValue(content).GetOrAdd(language, _ => new Lazy<MessageTable>(() => new MessageTable(content, language))).Value;

    /// <summary>A text that belongs to a scene alone and has no number.</summary>
    public string? Label(string scene, string word) => labels.GetValueOrDefault($"{scene}/{word}");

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

        if (!file.StartsWith("Level") || !int.TryParse(file[5..], CultureInfo.InvariantCulture, out int number)
            || levels.GetLevelData(number) is not { } level)
        {
            return null;
        }

        return heading switch
        {
            "title" => level.GetTitleMessageId(),
            "hint1" => level.GetHint1MessageId(),
            "hint2" => level.GetHint2MessageId(),
            "done" => level.stage + Common.COMPLETE_MESSAGE_ID,
            "star" => level.StarHintMessageId,
            _ => null,
        };
    }
}
