namespace Tamsel;

/// <summary>A handle of the <see cref="FourPictureGame"/>, which snaps to the nearest stop. Its limits count from where the scene puts it.</summary>
public sealed class FourPictureGameHandle : SlidingUnit
{
    public FourPictureGame controller = null!;

    /// <summary>The local y of each stop.</summary>
    public List<float> fixPos = [];
    public int CurrentIndex;

    private bool isInit;

    public FourPictureGameHandle() => dir = Dir.Vertical;

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            FixPosition(CurrentIndex);
            return;
        }

        FixPosition(NearestStop());
        SoundManager.Instance.PlaySE("Switch3");
        if (!controller.CheckComplete())
        {
            level.Announce("Slid");
        }
    }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            FixPosition(CurrentIndex);
        }
    }

    private void FixPosition(int idx) => (Transform.LocalPosition, CurrentIndex) = (Transform.LocalPosition with { Y = fixPos[idx] }, idx);

    /// <summary>The later stop wins a tie.</summary>
    private int NearestStop() => Enumerable.Range(0, fixPos.Count).Reverse().MinBy(i => MathF.Abs(Transform.LocalPosition.Y - fixPos[i]));
}
