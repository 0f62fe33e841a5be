namespace Tamsel;

/// <summary>The map of an event: its floors are the <see cref="SpEventStageChip"/>s that its scene holds.</summary>
public sealed class SpEventStageMap : StageMapBody;
