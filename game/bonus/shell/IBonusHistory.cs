namespace Tamsel;

/// <summary>What the buttons of a bonus game work on, whatever its positions are made of.</summary>
internal interface IBonusHistory
{
    bool IsBusy { get; }

    /// <summary>Whether a hint is open that has steps left to show.</summary>
    bool IsHinting { get; }

    void Undo();

    void Redo();

    void StartSolveMode();

    void SolvePrev();

    void SolveNext();

    void StopSolveMode();

    /// <summary>The stage is won, so there is no way back into this play.</summary>
    void Forget();
}
