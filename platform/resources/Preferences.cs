using System.Globalization;

namespace Platform.Resources;

/// <summary>Small numbers that outlive the game, by name. A change is on the disk when the call returns.</summary>
/// <param name="path">The file that keeps them; without one they are forgotten at the end.</param>
public sealed class Preferences(string? path = null)
{
    private readonly Dictionary<string, string> values = Read(path);

    public bool Has(string name) => values.ContainsKey(name);

    public int GetInt(string name, int otherwise = 0) =>
        int.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string name, float otherwise = 0) =>
        float.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public void Set(string name, int value) => Write(name, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string name, float value) => Write(name, value.ToString("R", CultureInfo.InvariantCulture));

    private static Dictionary<string, string> Read(string? path) => !File.Exists(path)
        ? []
        : File.ReadLines(path).Select(line => line.Split('=', 2)).Where(pair => pair.Length == 2)
            .GroupBy(pair => pair[0]).ToDictionary(same => same.Key, same => same.Last()[1]);

    private void Write(string name, string value)
    {
        values[name] = value;
        if (path is not null)
        {
            File.WriteAllLines(path + ".new", values.Select(pair => $"{pair.Key}={pair.Value}"));
            File.Move(path + ".new", path, overwrite: true);
        }
    }
}
