namespace Tamsel;

/// <summary>A page on which a candle reveals the star, in star mode.</summary>
public sealed class StarBookMask : CandleMask
{
    public Star star = null!;

    protected override void Complete()
    {
        GameController.Instance.VibrationNope();
        if (GameController.Instance.level.IsStarMode)
        {
            star.StartAction(0, null);
        }
    }
}
