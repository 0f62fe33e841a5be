namespace Platform.UI;

/// <summary>From top to bottom.</summary>
public sealed class VerticalLayout() : LineLayout(isVertical: true);
