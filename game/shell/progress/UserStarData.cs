namespace Tamsel.Data;

/// <summary>How the player has looked for the star of a stage. The saves hold these fields by name and in this order.</summary>
public sealed class UserStarData
{
    public int stage;
    public bool isCleared;
    public bool isLaunched;
    public int UseHintState;
    public bool IsSkipped;
}
