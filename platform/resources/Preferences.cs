using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Platform.Resources;

/// <summary>Small numbers that outlive the game, by name. A change is on the disk when the call returns.</summary>
public sealed class Preferences
{
    private readonly SafeFile<string>? file;
    private readonly Dictionary<string, string> values = [];
    private readonly HashSet<string> unsaved = [];

    /// <summary>While nothing could be read the game takes its player for a new one, and what it sets must not replace what he has reached.</summary>
    private bool isBlind;

    /// <param name="path">The file that keeps them; without one they are forgotten at the end.</param>
    public Preferences(string? path = null)
    {
        file = path is null ? null : new SafeFile<string>(path, Unseal);
        string? text = file?.Read();
        Take(text);
        isBlind = IsWaiting && text is null;
        if (WasDamaged)
        {
            Save();
        }
    }

    /// <summary>Whether values may have been lost. The damaged file is kept aside.</summary>
    public bool WasDamaged => file?.Damage is not null;

    /// <summary>Whether the disk is full or locked. That keeps nobody from playing: <see cref="Save"/> and the next change try again.</summary>
    public bool IsWaiting => file is { IsBlocked: true };

    /// <summary>Those of a file that a person writes, as far as they make sense. The file is left as it is.</summary>
    public static Preferences ReadOnly(string path)
    {
        Preferences preferences = new();
        preferences.Take(new SafeFile<string>(path, bytes => Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF')).Read());
        return preferences;
    }

    public bool Has(string name) => values.ContainsKey(name);

    public int GetInt(string name, int otherwise = 0) =>
        int.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string name, float otherwise = 0) =>
        float.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : otherwise;

    public void Set(string name, int value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string name, float value) => Set(name, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>Forgets them all.</summary>
    public void Clear()
    {
        values.Clear();
        unsaved.Clear();
        file?.Delete();
    }

    /// <summary>Another game may have changed the file since. Without a previous state, what can be read of a damaged one goes on.</summary>
    public void Save()
    {
        file?.Change(text =>
        {
            Take(text ?? Encoding.UTF8.GetString(file.Damage ?? []));
            isBlind = false;
            string lines = string.Concat(values.Select(pair => $"{pair.Key}={pair.Value}\n"));
            return Encoding.UTF8.GetBytes(SealOf(lines) + lines);
        });
        if (!IsWaiting)
        {
            unsaved.Clear();
        }
    }

    /// <summary>The first line of the file tells whether a single digit of the others has changed.</summary>
    private static string SealOf(string lines) => $"# {Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(lines)))[..16]}\n";

    /// <summary>Whoever edits the file by hand takes its first line away.</summary>
    private static string Unseal(byte[] bytes)
    {
        string text = Encoding.UTF8.GetString(bytes);
        string lines = text[(text.IndexOf('\n') + 1)..];
        bool isWhole = text.StartsWith('#') ? text == SealOf(lines) + lines : text.TrimEnd().Split('\n').All(line => Parse(line) is not null);
        return isWhole ? text : throw new FormatException("it is not as it was written");
    }

    private static (string Name, string Value)? Parse(string line) =>
        line.LastIndexOf('=') is > 0 and var end && float.TryParse(line[(end + 1)..], CultureInfo.InvariantCulture, out _)
            ? (line[..end], line[(end + 1)..].Trim())
            : null;

    private void Set(string name, string value)
    {
        if (values.GetValueOrDefault(name) != value)
        {
            values[name] = value;
            unsaved.Add(name);
            Save();
        }
    }

    private void Take(string? text)
    {
        foreach (string line in text?.Split('\n') ?? [])
        {
            if (Parse(line) is var (name, value) && (isBlind || !unsaved.Contains(name)))
            {
                values[name] = value;
            }
        }
    }
}
