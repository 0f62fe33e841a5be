namespace Platform.Resources;

/// <summary>Files that a player must never lose.</summary>
public static class SafeFile
{
    /// <summary>The new file is complete before it takes the place of the old one: whatever happens, one of them is there.</summary>
    public static void Write(string path, byte[] content)
    {
        using (FileStream file = File.Create(path + ".new"))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Gives a file that cannot be read another name.</summary>
    public static void KeepAside(string path) => File.Move(path, $"{path}.damaged-{DateTime.Now:yyyy-MM-dd-HH-mm-ss}", overwrite: true);
}
