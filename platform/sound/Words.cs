using System.Globalization;

namespace Platform.Sounds;

/// <summary>The words of one line, taken from left to right.</summary>
internal sealed class Words(string line)
{
    private readonly string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
    private int next;

    public bool AreLeft => next < words.Length;

    /// <summary>Whether the next word is a value and not the name of a setting.</summary>
    public bool IsValueNext => AreLeft && words[next] is not [>= 'a' and <= 'z', >= 'a' and <= 'z', ..];

    /// <summary>Reads a file line by line, without comments.</summary>
    /// <exception cref="FormatException">Tells all wrong lines.</exception>
    public static void ForEachLine(string path, Action<string> read)
    {
        List<string> mistakes = [];
        string[] lines = File.ReadAllLines(path);
        for (int i = 0; i < lines.Length; i++)
        {
            int comment = $" {lines[i]}".IndexOf(" #", StringComparison.Ordinal);
            string content = (comment < 0 ? lines[i] : lines[i][..comment]).Trim();
            try
            {
                if (content.Length > 0)
                {
                    read(content);
                }
            }
            catch (Exception error) when (error is FormatException or ArgumentException)
            {
                mistakes.Add($"{Path.GetFileName(path)}:{i + 1}: {error.Message}");
            }
        }

        if (mistakes.Count > 0)
        {
            throw new FormatException(string.Join('\n', mistakes));
        }
    }

    public static float ToNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException($"\"{text}\" is not a number");

    /// <summary>Reads how many quarters there are in a minute.</summary>
    public static float ToTempo(string text) =>
        ToNumber(text) is >= 10 and var tempo ? tempo : throw new FormatException("a tempo is 10 or more");

    public string Take() => AreLeft ? words[next++] : throw new FormatException("the line ends too early");

    public string[] TakeRest() => words[next..];

    public float TakeNumber() => ToNumber(Take());

    public float TakeNumber(float otherwise) => IsValueNext ? TakeNumber() : otherwise;

    /// <summary>Takes a level in decibels and returns it as a factor.</summary>
    public float TakeGain() => MathF.Pow(10, TakeNumber() / 20);
}
