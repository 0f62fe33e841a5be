/*
 * Checks the text files, and the labels that show their texts, and adds what it finds to Mistakes.
 * One Read goes through a file heading by heading: first whether the languages are complete and in
 * order, then each line through FindUnwritable and, unless the text is the same everywhere,
 * through Faults. The other Read looks at the labels of a scene, and FindDoubles compares numbers
 * across files. The tables of limits and glossary and the set of headings are loaded once, when
 * the object is made, and shared by these calls.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Platform.Resources;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Tamsel.Data;

namespace Studio;

/// <summary>Finds texts that are missing, do not fit on the screen or break the rules of their language.</summary>
internal sealed partial class TextCheck(Content content)
{
    /// <summary>
    /// Belongs accepts these in every language, even where the old character set lacks them.
    /// </summary>
    private const string PrintedSigns = "‘’“”„«»…—–×→←↑↓\u00A0";

    /// <summary>
    /// The order matters twice: the lines of a text must follow it, and the words of a glossary row
    /// are found by it.
    /// </summary>
    private static readonly string[] Languages = Enum.GetNames<MessageManager.Language>();

    /// <summary>The old character set of a language tells foreign letters, and simplified signs among traditional ones.</summary>
    private static readonly Dictionary<string, Encoding> Alphabets = new[]
    {
        ("en es fr de it pt idn", 1252), ("ru", 1251), ("tr", 1254), ("ar", 1256), ("th", 874), ("ja", 932), ("ko", 949), ("zh_CN", 20936), ("zh_TW", 950),
    }
    .SelectMany(set => set.Item1.Split(' ').Select(language => (language, set.Item2)))
    .ToDictionary(pair => pair.language, pair => CodePagesEncodingProvider.Instance.GetEncoding(
        pair.Item2, new EncoderReplacementFallback(""), DecoderFallback.ReplacementFallback)!);

    /// <summary>
    /// In these languages Faults reports Latin letters. The character sets cannot do that, as they
    /// contain plain Latin letters too.
    /// </summary>
    private static readonly string[] NotLatin = ["ja", "ru", "ko", "ar", "zh_CN", "zh_TW", "th"];

    private readonly MessageTable messages = MessageTable.Of(content, "en");

    /// <summary>What the texts are called. A label may show one of the scene that its own scene is shown in.</summary>
    private readonly HashSet<string> headings = [.. content.Names(".texts").SelectMany(content.Texts).Select(line => line.Heading)];

    /// <summary>How many columns fit where a text stands.</summary>
    private readonly (int Columns, string[] Texts)[] limits =
        [.. content.Table("limits", row => (int.Parse(row[0], CultureInfo.InvariantCulture), row[1].Split(' ')))];

    /// <summary>Names and keys that every text must write in the same way: a kind, and the word in each language.</summary>
    private readonly string[][] glossary = [.. content.Table("glossary").Where(row => row[0] is "key" or "hero" or "villain" && (row[0] == "key" || !row[1].Contains(' ')))];

    /// <summary>Goes through one file.</summary>
    public void Read(string file, Mistakes mistakes)
    {
        // The lines of one heading are its languages, so a heading that occurs twice in the file
        // falls into one group and shows up below as a wrong sequence.
        foreach (IGrouping<string, TextLine> text in content.Texts(file).GroupBy(line => line.Heading))
        {
            TextLine[] lines = [.. text];
            string heading = $"{file}.texts:{lines[0].Number - 1}: {text.Key}";
            // An empty text counts as missing, just like an absent line.
            string[] missing = [.. Languages.Except(lines.Where(line => line.Text != "").Select(line => line.Language))];
            if (missing.Length > 0)
            {
                mistakes.Add($"{heading} is missing in {string.Join(' ', missing)}");
            }
            else if (!lines.Select(line => line.Language).SequenceEqual(Languages))
            {
                mistakes.Add($"{heading} is there twice, or its languages are not in the order {string.Join(' ', Languages)}");
            }

            bool isForAll = IsForAll(text.Key);
            int limit = LimitOf(text.Key);
            foreach (TextLine line in lines)
            {
                // The first line of the group serves as the English text, so the comparisons in
                // Faults rely on English standing first.
                foreach (string fault in FindUnwritable(line.Text).Concat(isForAll ? [] : Faults(line, lines[0].Text, limit)))
                {
                    mistakes.Add($"{file}.texts:{line.Number}: {text.Key} in {line.Language}: {fault}");
                }
            }
        }
    }

    /// <summary>Looks for the texts that the labels of a scene show.</summary>
    public void Read(SceneObject scene, Mistakes mistakes)
    {
        // Hidden labels count as well, since a script may show them later.
        Label[] labels = [.. scene.GetAllBelow<Label>(hiddenToo: true)];
        foreach (string fault in labels.SelectMany(label => FindUnwritable(label.Text).Select(fault => $"the label {label.Object}: {fault}")))
        {
            mistakes.Add($"{scene}.scene: {fault}");
        }

        foreach (Label label in labels.Where(label => label.Message != ""))
        {
            // A message that is a number is looked up in the table; any other must be a heading in
            // one of the text files.
            bool isThere = int.TryParse(label.Message, CultureInfo.InvariantCulture, out int id) ? messages[id] is not null : headings.Contains(label.Message);
            if (!isThere)
            {
                mistakes.Add($"{scene}.scene: there is no text {label.Message} for the label {label.Object}" + Mistakes.Propose(label.Message, headings));
            }
        }
    }

    /// <summary>Two texts with one number would hide each other.</summary>
    public void FindDoubles(Mistakes mistakes)
    {
        // A heading counts once per file, or its own languages would look like doubles. Texts
        // without a number are left out. If three share a number, one mistake names the last and
        // the first.
        foreach (var same in content.Names(".texts")
            .SelectMany(file => content.Texts(file).DistinctBy(line => line.Heading).Select(line => (Place: $"{file}.texts:{line.Number - 1}", Id: messages.IdOf(file, line.Heading))))
            .Where(text => text.Id is not null).GroupBy(text => text.Id).Where(same => same.Count() > 1))
        {
            mistakes.Add($"{same.Last().Place}: the text number {same.Key} is also in {same.First().Place}");
        }
    }

    /// <summary>
    /// Counts the width of a text without its markup: combining marks take no column, East Asian
    /// signs two, others one. "&lt;b&gt;日本&lt;/b&gt; 5" is 4 + 1 + 1 = 6 columns. Line breaks are
    /// removed too, so the lines of a text are added together.
    /// </summary>
    private static int ColumnsOf(string text) => Markup().Replace(text, "").EnumerateRunes().Sum(rune => Rune.GetUnicodeCategory(rune) switch
    {
        UnicodeCategory.NonSpacingMark or UnicodeCategory.Format => 0,
        _ when rune.Value is >= 0x1100 and < 0x1160 or >= 0x2E80 and < 0xA4D0 or >= 0xAC00 and < 0xD7A4 or >= 0xF900 and < 0xFB00
            or >= 0xFE30 and < 0xFE70 or >= 0xFF00 and < 0xFF61 or >= 0xFFE0 and < 0xFFE7 or >= 0x20000 => 2,
        _ => 1,
    });

    /// <summary>"x 3" and the languages' own names are written in one way everywhere.</summary>
    private static bool IsForAll(string heading) => heading == "45" || (int.TryParse(heading, CultureInfo.InvariantCulture, out int id) && id is > 40000 and <= 40016);

    private IEnumerable<string> FindUnwritable(string text) => content.Fonts.FindMissing(text).Select(sign => $"no font has {sign} (U+{sign.Value:X4})");

    private int LimitOf(string heading)
    {
        bool isNumber = int.TryParse(heading, CultureInfo.InvariantCulture, out int number);
        // An entry is a heading, a number or a range: "100-120" holds for 100 up to and including
        // 120, and a lone "45" is its own end.
        bool IsMeant(string text) => text == heading
            || (isNumber && text.Split('-') is [var from, .. var to] && int.TryParse(from, out int first) && number >= first && number <= int.Parse(to.LastOrDefault(from), CultureInfo.InvariantCulture));
        // The first fitting row wins, so a narrow exception must stand above a wide range. When
        // none fits, Find gives a row of 0 columns, and the general limit for numbers or for
        // headings is used.
        return Array.Find(limits, limit => limit.Texts.Any(IsMeant)) is { Columns: > 0 } found
            ? found.Columns
            : Array.Find(limits, limit => limit.Texts.Contains(isNumber ? "message" : "label")).Columns;
    }

    private IEnumerable<string> Faults(TextLine line, string english, int limit)
    {
        (string language, string text) = (line.Language, line.Text);
        // Without tags, so that quotes inside a tag are not reported as stray.
        string plain = Tag().Replace(text, "");
        // A single word may rightly be the same in both languages, so only texts with a blank are
        // suspected.
        if (language != "en" && text == english && text.Contains(' '))
        {
            yield return "the English text";
        }

        if (ColumnsOf(text) is var columns && columns > limit)
        {
            yield return $"{columns} columns, {limit} fit";
        }

        if (text != text.Trim() || Stray().IsMatch(plain))
        {
            yield return "stray blank, straight quote or three dots";
        }

        string foreign = string.Join(' ', text.EnumerateRunes().Where(rune => !Belongs(rune, language)).Distinct());
        if (foreign != "")
        {
            yield return $"foreign signs {foreign}";
        }

        // Placeholders, line breaks and words in brackets may stay Latin, so they are taken out
        // before the search.
        string words = Untranslated().Replace(plain, "");
        if (NotLatin.Contains(language) && words.Trim() is not ("OK" or "x") && Latin().Match(words) is { Success: true } latin)
        {
            yield return $"Latin letters {latin}";
        }

        // Only a Thai text of more than 30 columns needs marks; then no stretch between marks or
        // blanks may exceed 22.
        if (language == "th" && columns > 30 && Array.Find(BreakMark().Split(text), run => ColumnsOf(run) > 22) is { } run)
        {
            yield return $"no break mark | in {run}";
        }

        if (language == "fr" && LooseSign().IsMatch(text))
        {
            yield return "no fixed blank (U+00A0) beside ! ? : ; « »";
        }

        // Sorted, because a translation may change the order of placeholders, but not their names
        // or number.
        if (!Holder().Matches(text).Select(holder => holder.Value).Order().SequenceEqual(Holder().Matches(english).Select(holder => holder.Value).Order()))
        {
            yield return "its placeholders are not those of the English text";
        }

        foreach (string[] entry in glossary.Where(entry => english.Contains(entry[1])))
        {
            // Column 0 is the kind, so the word of the first language is in column 1, that of the
            // second in column 2.
            string word = entry[Array.IndexOf(Languages, language) + 1];
            // A key must appear exactly. For a name its beginning is enough: of seven letters the
            // first five, but at least two.
            if (entry[0] == "key")
            {
                if (!text.Contains(word))
                {
                    yield return $"{entry[1]} is {word} here";
                }
            }
            else if (!text.Contains(word[..Math.Min(word.Length, Math.Max(2, word.Length - 2))]) // names change at their end
                && Array.Find(text.Split(' '), other => Mistakes.Propose(other, [word]) != "") is { } wrong)
            {
                // Reported only when some word resembles the name, so a translation may leave the
                // name out.
                yield return $"{wrong} is written {word}";
            }
        }
    }

    /// <summary>
    /// The encodings replace what they cannot write with nothing, so 0 bytes mean a foreign sign:
    /// "я" in German. A language without a set may use Latin letters and anything that is no
    /// letter.
    /// </summary>
    private static bool Belongs(Rune rune, string language) => PrintedSigns.Contains(rune.ToString()) || (Alphabets.TryGetValue(language, out Encoding? alphabet)
        ? alphabet.GetByteCount(rune.ToString()) > 0
        : !Rune.IsLetter(rune) || rune.Value is < 0x250 or (>= 0x1E00 and < 0x1F00));

    [GeneratedRegex(@"<[^>]*>|\||\\n")]
    private static partial Regex Markup();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex("""  |["'`]|\.\.\.|\t""")]
    private static partial Regex Stray();

    [GeneratedRegex(@"\{\w+\}|\\n|\[[^\]]*\]|［[^］]*］")]
    private static partial Regex Untranslated();

    [GeneratedRegex("[A-Za-z]+")]
    private static partial Regex Latin();

    [GeneratedRegex(@"[|\s]|\\n")]
    private static partial Regex BreakMark();

    /// <summary>
    /// A sign after ! or ? needs no blank of its own, so "?!" wants one before the pair.
    /// </summary>
    [GeneratedRegex(@"(?<![\u00a0!?])[!?;:»]|«(?!\u00a0)")]
    private static partial Regex LooseSign();

    /// <summary>
    /// The closing brace is optional, so that a placeholder left open is found and differs from the
    /// English one.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}?")]
    private static partial Regex Holder();
}
