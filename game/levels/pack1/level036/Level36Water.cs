namespace Tamsel;

/// <summary>The tears of the library. Drying them does not win the level; only the spell does.</summary>
public sealed class Level36Water : OutletWater
{
    public void SetWaterAmounts(float amount) => outlets.ForEach(outlet => outlet.SetWaterAmount(amount));

    /// <summary>From now on the water cannot fail the level: a spell cast in the last moment counts.</summary>
    public void DisableFailure() => FinishRatio = float.PositiveInfinity;

    /// <summary>Dries all outlets and freezes them.</summary>
    public void StopWater()
    {
        SetWaterAmounts(0);
        outlets.ForEach(outlet => outlet.Freeze());
    }

    protected override void OnDry() => Drain();
}
