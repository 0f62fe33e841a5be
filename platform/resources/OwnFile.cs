namespace Platform.Resources;

/// <summary>Files that only the game writes.</summary>
public static class OwnFile
{
    /// <summary>The full path of a file that is written to next. Where somebody has put a link, the game would write elsewhere, so the link goes.</summary>
    public static string Claim(string path)
    {
        FileInfo file = new(path);
        if (file.LinkTarget is not null)
        {
            file.Delete();
        }

        return file.FullName;
    }
}
