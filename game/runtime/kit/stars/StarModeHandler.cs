namespace Tamsel;

/// <summary>Lets its thing be touched only when the player looks for the star.</summary>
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
