namespace Platform.Resources;

/// <summary>A text of a .texts file in one language.</summary>
/// <param name="Heading">What it is for: a number or a word.</param>
/// <param name="Language">The language, as the file writes it.</param>
/// <param name="Text">What the player reads.</param>
/// <param name="Number">Its line in the file.</param>
public readonly record struct TextLine(string Heading, string Language, string Text, int Number)
{
    internal static IEnumerable<TextLine> ReadAll(string path)
    {
        string heading = "";
        int number = 0;
        foreach (string line in File.ReadLines(path))
        {
            number++;
            if (line.StartsWith("  "))
            {
                string[] parts = line[2..].Split("  ", 2);
                yield return new TextLine(heading, parts[0], parts.ElementAtOrDefault(1) ?? "", number);
            }
            else if (line != "")
            {
                heading = line;
            }
        }
    }
}
