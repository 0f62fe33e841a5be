namespace Tamsel;

/// <summary>Water that several mouths pour into a room. It stops when the last of them is dry.</summary>
public sealed class Level20Water : RisingWater
{
    public Level11WaterTarget archer = null!;
    public BowController bowController = null!;

    /// <summary>What else stands in the water.</summary>
    public List<Level11WaterTarget> objs = [];
    public List<Level20WaterOutlet> outlets = [];

    /// <summary>The shares of the full rise at which the level is lost, and at which the bow gets too wet.</summary>
    public float FinishRatio = 0.8f;
    public float BowFinishRatio = 0.8f;

    protected override void Rise(float progress)
    {
        foreach (Level20WaterOutlet outlet in outlets)
        {
            outlet.UpdateView(progress);
        }

        archer.UpdateFader(progress);
        foreach (Level11WaterTarget thing in objs)
        {
            thing.UpdateFader(progress);
        }
    }

    protected override void Win(Level level) => level.CompleteAfter("Complete");

    protected override void Flow()
    {
        float sum = 0;
        bool isDry = true;
        foreach (Level20WaterOutlet outlet in outlets)
        {
            sum += outlet.WaterAmount;
            isDry &= outlet.IsDead;
        }

        SetFlow(sum / outlets.Count);
        if (isDry)
        {
            Complete();
        }
        else if (HasReached(FinishRatio))
        {
            Fail();
        }
        else if (HasReached(BowFinishRatio) && !bowController.DisableShoot)
        {
            bowController.DisableShoot = true;
        }
    }
}
