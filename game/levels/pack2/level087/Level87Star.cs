namespace Tamsel;

/// <summary>A target that is there only in star mode. Any arrow frees the star from it.</summary>
public sealed class Level87Star : ArrowTarget
{
    public Star star = null!;

    private bool isInit;

    public bool IsAquired { get; private set; }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            Object.Active = GameController.Instance.level.IsStarMode;
        }
    }

    protected override void OnArrowHit()
    {
        IsAquired = true;
        star.StartAction(0, null);
    }
}
