namespace Tamsel.Data;

/// <summary>What the player has done in a stage. The saves hold these fields by name and in this order.</summary>
public sealed class UserLevelData
{
    public int stage;
    public bool isUnlocked;
    public bool isCleared;
    public bool isLaunched;
    public int UseHintState;
    public bool IsSkipped;

    public bool IsBonusStage => stage is >= 1001 and <= 1999;
}
