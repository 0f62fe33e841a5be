namespace Platform.UI;

/// <summary>From left to right.</summary>
public sealed class HorizontalLayout() : LineLayout(isVertical: false);
