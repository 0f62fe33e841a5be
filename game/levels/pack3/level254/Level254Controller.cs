namespace Tamsel;

/// <summary>The fight for the steps, which ends as a washing day.</summary>
public sealed class Level254Controller : GhostGameController
{
    protected override void Win() => Level.CompleteAfter("Solved");
}
