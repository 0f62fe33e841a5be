using Platform.Scene;

namespace Platform.Input;

/// <summary>A line of a play-through.</summary>
/// <param name="Place">Its file and line.</param>
/// <param name="Text">The line as it was written.</param>
public sealed record Move(string Place, string Text)
{
    /// <summary>What the line names.</summary>
    public IReadOnlyList<Spot> Spots { get; init; } = [];

    /// <summary>Finds out whether what the line waits for is true of a thing.</summary>
    /// <exception cref="FormatException">It cannot be: the thing has no such state or field.</exception>
    public Func<SceneObject, Func<bool>>? Condition { get; init; }

    /// <summary>Whether the level is meant to fail before this line.</summary>
    internal bool IsRetry { get; init; }

    /// <summary>Does it, and tells after how many frames it goes on.</summary>
    internal Func<ScriptedPlayer, IEnumerable<int>> Play { get; init; } = _ => [];
}
