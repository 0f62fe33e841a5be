namespace Tamsel;

/// <summary>A bar that shows how much is left. The template BarGauge has it wired.</summary>
public sealed class Gauge : SceneComponent
{
    /// <summary>The bar, with its pivot at its left end.</summary>
    public Transform body = null!;

    /// <summary>Less than nothing is shown as an empty bar.</summary>
    public void UpdateValue(float val, float max) => body.LocalScale = new Vector3(MathF.Max(val, 0) / max, 1, 1);
}
