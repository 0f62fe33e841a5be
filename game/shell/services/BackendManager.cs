using Platform.Resources;
using Quorvik.Engine;

#pragma warning disable CA1050 // it is at hand everywhere

/// <summary>Values that tune the game without a new version of it. Here they come from a file beside the saves, so everything is
/// known at once.</summary>
public sealed class BackendManager : SceneSingleton<BackendManager>
{
    private const string FileName = "Config.txt";

    private IReadOnlyDictionary<string, int> defaults = new Dictionary<string, int>();
    private Preferences remote = new();

    public bool IsReady { get; private set; }

    public bool IsFetchingRemoteData { get; private set; }

    /// <summary>Says which values there are, and looks whether somebody has changed them.</summary>
    public void InitRemoteConfig(IReadOnlyDictionary<string, int> defaults)
    {
        this.defaults = defaults;
        FetchRemoteConfig();
    }

    public void FetchRemoteConfig() => remote = new Preferences(Path.Combine(World.Device.DataFolder, FileName));

    public int GetInt(string key) => remote.GetInt(key, defaults.GetValueOrDefault(key));

    protected override void Init() => IsReady = true;
}
