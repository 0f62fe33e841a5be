namespace Tamsel;

/// <summary>The flood of the archer's room. The level is won when the last mouth is dry.</summary>
public sealed class Level20Water : OutletWater
{
    public Level11WaterTarget archer = null!;
    public BowController bowController = null!;

    /// <summary>The share of the full rise at which the bow gets too wet.</summary>
    public float BowFinishRatio = 0.8f;

    protected override void Rise(float progress)
    {
        base.Rise(progress);
        archer.UpdateFader(progress);
    }

    protected override void Win(Level level) => level.CompleteAfter("Complete");

    protected override void Flow()
    {
        base.Flow();
        if (!isFinished && !HasReached(FinishRatio) && HasReached(BowFinishRatio) && !bowController.DisableShoot)
        {
            bowController.DisableShoot = true;
        }
    }

    protected override void OnDry() => Complete();
}
