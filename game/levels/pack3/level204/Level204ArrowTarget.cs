namespace Tamsel;

/// <summary>The great snowflake on the peak, from which the witch has her power.</summary>
public sealed class Level204ArrowTarget : ArrowTarget
{
    protected override void OnArrowHit() => ((Level204)GameController.Instance.level).PlayArrowAnim();
}
