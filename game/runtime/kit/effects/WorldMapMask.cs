namespace Tamsel;

/// <summary>A map that a candle reveals. The level is won when its target is revealed.</summary>
public class WorldMapMask : CandleMask
{
    /// <summary>Plays "Complete" in the end.</summary>
    public SimpleAnimationController mageAnim = null!;

    /// <summary>The seconds for which the revealed map is seen before the banner covers it.</summary>
    public float showTime;

    private Vector3 startCandlePos;
    private bool isCandleMoved;

    protected override void StartStep()
    {
        base.StartStep();
        startCandlePos = candlePosition.Position;
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        Level level = GameController.Instance.level;
        if (!isCandleMoved && !level.disableInput && Vector3.Distance(candlePosition.Position, startCandlePos) >= 0.01f)
        {
            isCandleMoved = true;
            GameController.Instance.VibrationNope();
        }
    }

    protected override void Complete()
    {
        GameController.Instance.VibrationNope();
        mageAnim.PlayAnimSimple("Complete", isHandleInputState: false);
        Level level = GameController.Instance.level;
        if (showTime > 0)
        {
            level.SetInputState(false);
            GameController.Instance.DelayedAction(level.Complete, showTime);
        }
        else
        {
            level.Complete();
        }
    }
}
