namespace Tamsel;

/// <summary>Water that several outlets pour into a room. It rises by the mean of what they pour, until the last of them is dry.</summary>
public abstract class OutletWater : RisingWater
{
    /// <summary>What stands in the water.</summary>
    public List<Level11WaterTarget> objs = [];
    public List<Level20WaterOutlet> outlets = [];

    /// <summary>The share of the full rise at which the level is lost.</summary>
    public float FinishRatio = 0.8f;

    protected override void Rise(float progress)
    {
        foreach (Level20WaterOutlet outlet in outlets)
        {
            outlet.UpdateView(progress);
        }

        foreach (Level11WaterTarget thing in objs)
        {
            thing.UpdateFader(progress);
        }
    }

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
            OnDry();
        }
        else if (HasReached(FinishRatio))
        {
            Fail();
        }
    }

    /// <summary>Called when the last outlet has run dry.</summary>
    protected abstract void OnDry();
}
