namespace Tamsel;

/// <summary>Makes its unit touchable only in star mode.</summary>
public sealed class StarModeHandler : SceneComponent
{
    private bool isInit;

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            Get<Unit>()!.IsInactive = !GameController.Instance.level.IsStarMode;
        }
    }
}
