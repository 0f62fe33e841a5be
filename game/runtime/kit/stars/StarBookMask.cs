namespace Tamsel;

/// <summary>A page under which a candle finds the star, if the player looks for it.</summary>
public sealed class StarBookMask : CandleMask
{
    public Star star = null!;

    protected override void Complete()
    {
        if (GameController.Instance.level.IsStarMode)
        {
            star.StartAction(0, null);
        }
    }
}
