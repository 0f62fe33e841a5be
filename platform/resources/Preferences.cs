using System.Globalization;
using System.Text;

namespace Platform.Resources;

/// <summary>Small numbers that outlive the game, by name. A change is on the disk when the call returns.</summary>
public sealed class Preferences
{
    private readonly string? path;
    private readonly Dictionary<string, string> values = [];
    private readonly Dictionary<string, string> unsaved = [];

    /// <param name="path">The file that keeps them; without one they are forgotten at the end.</param>
    public Preferences(string? path = null)
    {
        this.path = path;
        Try(Read);
    }

    public bool Has(string name) => values.ContainsKey(name);

    public int GetInt(string name, int otherwise = 0) =>
        int.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string name, float otherwise = 0) =>
        float.TryParse(values.GetValueOrDefault(name), CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public void Set(string name, int value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string name, float value) => Set(name, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>Forgets them all.</summary>
    public void Clear()
    {
        values.Clear();
        unsaved.Clear();
        Try(() => File.Delete(path!));
    }

    private void Set(string name, string value)
    {
        if (values.GetValueOrDefault(name) != value)
        {
            values[name] = unsaved[name] = value;
            Try(Save);
        }
    }

    /// <summary>A disk that is full or may not be written keeps nobody from playing. The next change tries again.</summary>
    private void Try(Action action)
    {
        try
        {
            if (path is not null)
            {
                action();
            }
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The settings cannot be kept: {problem.Message}");
        }
    }

    /// <summary>Another game may have changed the file since.</summary>
    private void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path!))!);
        using FileStream turn = WaitForTurn();
        Read();
        Write();
        unsaved.Clear();
    }

    private FileStream WaitForTurn()
    {
        for (int patience = 100; ; patience--)
        {
            try
            {
                return new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException problem) when (patience > 0 && (problem.HResult & 0xFFFF) is 32 or 11 or 35) // in use, on each system
            {
                Thread.Sleep(5);
            }
        }
    }

    /// <summary>A damaged file is kept aside, and what can be read of it goes on.</summary>
    private void Read()
    {
        bool isDamaged = false;
        foreach (string line in File.Exists(path) ? File.ReadLines(path) : [])
        {
            int end = line.LastIndexOf('=');
            string value = line[(end + 1)..];
            if (end > 0 && float.TryParse(value, CultureInfo.InvariantCulture, out _))
            {
                values[line[..end]] = unsaved.GetValueOrDefault(line[..end], value);
            }
            else
            {
                isDamaged = true;
            }
        }

        if (isDamaged)
        {
            SafeFile.KeepAside(path!);
            Write();
        }
    }

    private void Write() => SafeFile.Write(path!, Encoding.UTF8.GetBytes(string.Concat(values.Select(pair => $"{pair.Key}={pair.Value}\n"))));
}
