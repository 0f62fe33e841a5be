using Platform.Resources;

namespace Quorvik.Engine;

/// <summary>The files of a world's saves. What cannot be written now waits until it can.</summary>
internal sealed class SaveFiles
{
    private readonly Dictionary<string, byte[]> waiting = [];
    private readonly HashSet<string> unreadable = [];

    public byte[]? Read(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    public void Write(string path, byte[] content)
    {
        waiting[path] = content;
        WriteAll();
    }

    public void WriteAll()
    {
        foreach ((string path, byte[] content) in waiting)
        {
            try
            {
                if (unreadable.Remove(path))
                {
                    KeepAside(path);
                }

                SafeFile.Write(path, content);
                waiting.Remove(path);
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
            }
        }
    }

    /// <summary>Nothing takes the place of a file that could not be read.</summary>
    public void KeepAside(string path)
    {
        unreadable.Add(path);
        SafeFile.KeepAside(path);
        unreadable.Remove(path);
    }
}
