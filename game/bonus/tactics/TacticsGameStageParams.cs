namespace Tamsel;

/// <summary>What a <see cref="TacticsGameStageCreator"/> makes a stage from.</summary>
public sealed record TacticsGameStageParams(Cell size, List<TacticsPlayerData> players, int seed);
