namespace Platform.Input;

/// <summary>A line of a play-through.</summary>
/// <param name="Place">Its file and line.</param>
/// <param name="Text">The line as it was written.</param>
public sealed record Move(string Place, string Text)
{
    /// <summary>Where the line wants fingers.</summary>
    public IReadOnlyList<Spot> Spots { get; init; } = [];

    /// <summary>What it waits for or reacts to.</summary>
    public IReadOnlyList<Question> Questions { get; init; } = [];

    /// <summary>Its first word.</summary>
    internal string Verb { get; init; } = "";

    /// <summary>Whether the level is meant to fail before this line.</summary>
    internal bool IsRetry { get; init; }

    /// <summary>Does it, and tells after how many frames it goes on.</summary>
    internal Func<ScriptedPlayer, IEnumerable<int>> Play { get; init; } = _ => [];
}
