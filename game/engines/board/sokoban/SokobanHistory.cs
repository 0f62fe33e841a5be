namespace Tamsel;

/// <summary>One position of a <see cref="Sokoban"/>, to which an undo leads back.</summary>
public sealed record SokobanHistory(SokobanHistoryNode player, List<SokobanHistoryNode> obstacles, bool HasSword);
