using Platform.Resources;
using static Tamsel.Common;

namespace Quorvik.Engine;

/// <summary>The files of the saves. What cannot be written now waits until it can, and takes in what the file holds then.</summary>
internal sealed class SaveFiles
{
    private readonly Dictionary<string, Func<bool>> waiting = [];

    /// <summary>What this game has last read or written. Anything else in a file is news to it.</summary>
    private readonly Dictionary<string, byte[]> known = [];

    private readonly HashSet<MessageId> told = [];

    /// <summary>What the player has to know, each thing once.</summary>
    public Queue<MessageId> News { get; } = [];

    /// <summary>Whether a file was out of reach when it was to be read, so that the game knows less than the disk.</summary>
    public bool IsBehind { get; set; }

    public T? Read<T>(string path, Func<byte[], T> read)
    {
        SafeFile<Tuple<byte[], T>> file = new(path, bytes => Tuple.Create(bytes, read(bytes)));
        Tuple<byte[], T>? found = file.Read();
        IsBehind |= file.IsBlocked;
        if (file.Damage is not null)
        {
            Tell(MessageId.SaveUnreadable);
            file.Change(good => good?.Item1);
        }

        known[path] = found?.Item1 ?? [];
        return found is null ? default : found.Item2;
    }

    /// <param name="path">The file.</param>
    /// <param name="read">Makes sense of its bytes.</param>
    /// <param name="merge">Takes in what this game has not seen yet.</param>
    /// <param name="write">Makes the new bytes after that.</param>
    public void Write<T>(string path, Func<byte[], T> read, Action<T> merge, Func<byte[]> write)
    {
        SafeFile<T[]> file = new(path, bytes => bytes.Length > 0 && bytes.SequenceEqual(known.GetValueOrDefault(path)) ? [] : [read(bytes)]);
        waiting[path] = () =>
        {
            byte[] content = [];
            file.Change(unseen =>
            {
                Array.ForEach(unseen ?? [], merge);
                return content = write();
            });
            if (!file.IsBlocked)
            {
                known[path] = content;
            }

            return !file.IsBlocked;
        };
        Try(path);
    }

    public void WriteAll() => waiting.Keys.ToList().ForEach(Try);

    public void Forget() => waiting.Clear();

    public void Tell(MessageId message)
    {
        if (told.Add(message))
        {
            News.Enqueue(message);
        }
    }

    private void Try(string path)
    {
        if (waiting[path]())
        {
            waiting.Remove(path);
        }
        else
        {
            Tell(MessageId.SaveWaits);
        }
    }
}
