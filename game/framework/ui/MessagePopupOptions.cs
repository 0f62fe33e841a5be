namespace Quorvik.UI;

/// <summary>What a message box offers, and what follows.</summary>
public sealed class MessagePopupOptions
{
    public enum Style
    {
        OK,
        YESNO,
    }

    public Style style { get; set; }

    /// <summary>Called when the player agrees, by OK or by YES.</summary>
    public Action? okButtonDelegate { get; set; }

    public Action? cancelButtonDelegate { get; set; }

    /// <summary>By how much the box lies higher than the middle.</summary>
    public float offsetY { get; set; }

    /// <summary>How dark it is behind the box.</summary>
    public float overrayAlpha { get; set; } = 0.7f;

    /// <summary>Whether the box stays, whatever the player does.</summary>
    public bool dontClose { get; set; }
}
