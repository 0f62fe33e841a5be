using System.Numerics;

namespace Platform.UI;

/// <summary>What a label writes, and how. As long as none of it changes, the letters stay in their places.</summary>
internal readonly record struct Writing(
    string Text, string Language, Font? Font, float FontSize, Vector2 BestFit, float LineSpacing, Anchor Align, Vector2 Room);
