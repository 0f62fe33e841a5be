namespace Studio;

/// <summary>A stage as it comes from its seed.</summary>
/// <param name="Difficulty">One line with what was measured.</param>
/// <param name="Shape">The same text for stages that differ only by mirroring or colours.</param>
/// <param name="Files">Their names with the ending, and what they hold. None for a stage whose file is kept by hand.</param>
internal sealed record MadeStage(string Difficulty, string Shape, params (string Name, string Text)[] Files);
