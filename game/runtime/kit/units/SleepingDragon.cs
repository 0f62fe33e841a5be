namespace Tamsel;

/// <summary>A dragon that snores when it is touched, with the sound that the level calls "Snoring".</summary>
public sealed class SleepingDragon : Unit
{
    public override bool Detect()
    {
        level.PlaySEInList("Snoring");
        return base.Detect();
    }
}
