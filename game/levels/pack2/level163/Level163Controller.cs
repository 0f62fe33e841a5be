namespace Tamsel;

/// <summary>Opens the level with a look from the gate back to the princess.</summary>
public sealed class Level163Controller : SceneComponent
{
    public Transform startPosition = null!;
    public TouchScrollController ts = null!;

    private bool isInit;

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            ts.ScrollTo(startPosition.Position, 1);
        }
    }
}
