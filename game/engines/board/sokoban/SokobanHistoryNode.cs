namespace Tamsel;

/// <summary>Where the hero or an obstacle was in a <see cref="SokobanHistory"/>.</summary>
public readonly record struct SokobanHistoryNode(Cell Pos, int id, bool IsDead);
