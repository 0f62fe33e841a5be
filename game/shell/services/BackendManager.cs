using Platform.Resources;

#pragma warning disable CA1050 // it is at hand everywhere

/// <summary>Values that tune the game without a new version of it. Here they come from a file beside the saves, so everything is
/// known at once.</summary>
public sealed class BackendManager : SceneSingleton<BackendManager>
{
    private const string FileName = "Config.txt";

    private Preferences remote = new();

    public bool IsReady { get; private set; }

    public bool IsFetchingRemoteData { get; private set; }

    /// <summary>Looks whether somebody has changed any value.</summary>
    public void FetchRemoteConfig() => remote = Preferences.ReadOnly(Path.Combine(World.Device.DataFolder, FileName));

    public int GetInt(string key, int otherwise) => remote.GetInt(key, otherwise);

    protected override void Init() => IsReady = true;
}
