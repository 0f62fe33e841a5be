namespace Platform.Resources;

/// <summary>A file that a player must never lose. Its previous state lies beside it, and stands in for it when it is damaged.</summary>
/// <param name="path">Where it lies.</param>
/// <param name="parse">Makes sense of its bytes. Whatever it throws means that they are damaged.</param>
public sealed class SafeFile<T>(string path, Func<byte[], T> parse)
    where T : class
{
    /// <summary>No file of a player comes near this size.</summary>
    private const int MostBytes = 16 * 1024 * 1024;

    private string Previous => path + ".previous";

    /// <summary>What the file held when it was last found damaged.</summary>
    public byte[]? Damage { get; private set; }

    /// <summary>Whether the last reading or writing has failed, since the disk is full or another program holds the file.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>The newest state that can be had, or nothing. It changes no file.</summary>
    public T? Read()
    {
        T? found = null;
        IsBlocked = !Try(() => found = Read(out _));
        if (IsBlocked)
        {
            Try(() => found = ReadPrevious());
        }

        return found;
    }

    /// <summary>Reads and writes in one turn, since another game may do the same. What cannot be read is never written over, and what is
    /// damaged is kept aside.</summary>
    /// <param name="merge">Makes the new bytes of what is there now, or none if there is nothing to be written.</param>
    public void Change(Func<T?, byte[]?> merge) => IsBlocked = !Try(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using FileStream turn = Patiently(() => new FileStream(OwnFile.Claim(path + ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        byte[]? content = merge(Read(out bool isDamaged));
        if (isDamaged)
        {
            File.Move(path, $"{path}.damaged-{DateTime.Now:yyyy-MM-dd-HH-mm-ss}", overwrite: true);
        }

        if (content is not null)
        {
            Write(content);
        }
    });

    public void Delete()
    {
        Damage = null;
        Try(() => Array.ForEach([Previous, path], File.Delete));
    }

    /// <summary>None of a file that is far too large, or has no length: that may be a pipe or a device, which would never come to an end.</summary>
    private static byte[]? BytesOf(string file)
    {
        if (!File.Exists(file))
        {
            return null;
        }

        var target = (FileInfo?)File.ResolveLinkTarget(file, returnFinalTarget: true) ?? new FileInfo(file);
        return target.Length is > 0 and <= MostBytes ? Patiently(() => File.ReadAllBytes(file)) : [];
    }

    /// <summary>Other games, scanners and backups hold a file for a moment.</summary>
    private static TResult Patiently<TResult>(Func<TResult> attempt)
    {
        for (int patience = 100; ; patience--)
        {
            try
            {
                return attempt();
            }
            catch (IOException problem) when (patience > 0 && (problem.HResult & 0xFFFF) is 32 or 33 or 1175 or 11 or 35) // in use, on each system
            {
                Thread.Sleep(5);
            }
        }
    }

    private T? Read(out bool isDamaged)
    {
        byte[]? bytes = BytesOf(path);
        T? newest = Parse(bytes);
        isDamaged = bytes is not null && newest is null;
        Damage = isDamaged ? bytes : Damage;
        return newest ?? ReadPrevious();
    }

    private T? ReadPrevious() => Parse(BytesOf(Previous));

    private T? Parse(byte[]? bytes)
    {
        try
        {
            return bytes is null ? null : parse(bytes);
        }
        catch (Exception problem)
        {
            Console.Error.WriteLine($"{path} is damaged: {problem.Message}");
            return null;
        }
    }

    /// <summary>The new file is complete before it takes the place of the old one: whatever happens, one of them is there.</summary>
    private void Write(byte[] content)
    {
        string draft = OwnFile.Claim(path + ".new");
        using (FileStream file = File.Create(draft))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            Patiently(() => new FileInfo(draft).Replace(path, Previous));
        }
        else
        {
            File.Move(draft, path);
        }
    }

    private bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{path} must wait: {problem.Message}");
            return false;
        }
    }
}
