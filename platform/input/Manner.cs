namespace Platform.Input;

/// <summary>How a run is played. By default that is with perfect fingers.</summary>
public readonly record struct Manner
{
    /// <summary>Whether the player has only a mouse and keys.</summary>
    public bool IsMouse { get; init; }

    /// <summary>Whether he keeps every finger with Ctrl. Otherwise he first uses the right button.</summary>
    public bool PrefersCtrl { get; init; }

    /// <summary>If he aims badly and is late: the seed from which his mistakes are drawn.</summary>
    public int? SloppySeed { get; init; }

    /// <summary>If he taps everything after his last move: how many of the last moves he makes again when the scene stays open.</summary>
    public int? FidgetRepeats { get; init; }
}
