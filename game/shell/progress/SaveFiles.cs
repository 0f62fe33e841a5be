using Platform.Resources;
using static Tamsel.Common;

namespace Quorvik.Engine;

/// <summary>The files of the saves. Nothing takes the place of one that cannot be read, and what cannot be written now waits until
/// it can.</summary>
internal sealed class SaveFiles
{
    private readonly Dictionary<string, byte[]> waiting = [];
    private readonly HashSet<string> unreadable = [];
    private readonly Dictionary<string, DateTime> known = [];
    private readonly HashSet<MessageId> told = [];

    /// <summary>What the player has to know, each thing once.</summary>
    public Queue<MessageId> News { get; } = [];

    /// <summary>Whether another game has written the file since this one has read or written it.</summary>
    public bool IsForeign(string path) => known.TryGetValue(path, out DateTime time) && time != TimeOf(path);

    public T? Read<T>(string path, Func<byte[], T> read)
    {
        known[path] = TimeOf(path);
        try
        {
            return File.Exists(path) ? read(File.ReadAllBytes(path)) : default;
        }
        catch (Exception problem)
        {
            Console.Error.WriteLine($"{path} cannot be read: {problem.Message}");
            unreadable.Add(path);
            Tell(MessageId.SaveUnreadable);
            Try(() => KeepAside(path));
            return default;
        }
    }

    public void Write(string path, byte[] content)
    {
        waiting[path] = content;
        WriteAll();
    }

    public void WriteAll()
    {
        foreach ((string path, byte[] content) in waiting)
        {
            Try(() =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                KeepAside(path);
                SafeFile.Write(path, content);
                known[path] = TimeOf(path);
                waiting.Remove(path);
            });
        }
    }

    private static DateTime TimeOf(string path) => File.Exists(path) ? File.GetLastWriteTimeUtc(path) : default;

    private void KeepAside(string path)
    {
        if (unreadable.Contains(path))
        {
            SafeFile.KeepAside(path);
            unreadable.Remove(path);
        }
    }

    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"A save must wait: {problem.Message}");
            Tell(MessageId.SaveWaits);
        }
    }

    private void Tell(MessageId message)
    {
        if (told.Add(message))
        {
            News.Enqueue(message);
        }
    }
}
