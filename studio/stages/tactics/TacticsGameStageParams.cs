using Platform.Scene;
using Tamsel;

namespace Studio;

/// <summary>What a <see cref="TacticsGameStageCreator"/> makes a stage from.</summary>
internal sealed record TacticsGameStageParams(Cell size, List<TacticsPlayerData> players, int seed);
