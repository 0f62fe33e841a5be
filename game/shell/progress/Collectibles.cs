namespace Tamsel;

/// <summary>What the player knows of one kind of hidden things.</summary>
/// <param name="saveName">Under which name it is kept.</param>
/// <param name="total">How many there are to find.</param>
internal sealed class Collectibles<T>(string saveName, int total)
    where T : CollectibleUserData, new()
{
    public List<T> Records { get; private set; } = [];

    public bool IsComplete => Records.Count(data => data.IsGet) == total;

    public void Load() => Records = BinaryLoader.LoadList<T>(saveName) ?? [];

    public void Save() => BinaryLoader.Save(Records, saveName);

    public T? Get(int level) => Records.Find(data => data.level == level);

    /// <summary>Tells whether it is new.</summary>
    public bool Acquire(int level)
    {
        T data = GetOrAdd(level);
        if (data.IsGet)
        {
            return false;
        }

        data.IsGet = true;
        Save();
        return true;
    }

    public void UseHint(int level)
    {
        GetOrAdd(level).IsUseHint = true;
        Save();
    }

    public void Reset()
    {
        Records = [];
        Save();
    }

    private T GetOrAdd(int level)
    {
        T? data = Get(level);
        if (data is null)
        {
            Records.Add(data = new T { level = level });
        }

        return data;
    }
}
