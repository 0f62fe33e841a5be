namespace Tamsel;

/// <summary>The hero of an event's memory maze.</summary>
public sealed class SpMemoryMazePlayer : MemoryMazePlayer;
