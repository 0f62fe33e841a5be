namespace Quorvik.Engine;

/// <summary>What the game adds to lists.</summary>
public static class QuorvikExtentions
{
    /// <summary>One of them by chance; nothing if there is none.</summary>
    public static T? RandomAt<T>(this IEnumerable<T> items)
    {
        int count = items.Count();
        return count == 0 ? default : items.ElementAt(World.Current.Random.Range(0, count));
    }
}
