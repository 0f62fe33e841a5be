namespace Tamsel;

/// <summary>A row of the <see cref="BonusTacticsStageMaster"/>.</summary>
/// <param name="id">The number of the stage's file.</param>
/// <param name="bgId">Its set, from 1.</param>
public sealed record BonusTacticsStageData(int id, int bgId);
