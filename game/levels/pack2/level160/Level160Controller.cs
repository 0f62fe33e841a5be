namespace Tamsel;

/// <summary>The view of the gargoyle hunt: it shows the door first, goes to the heroes, and comes back for the ending.</summary>
public sealed class Level160Controller : TouchScrollController
{
    public Transform scrollStartPos = null!;
    public Transform scrollEndPos = null!;

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
        moveRatio = 40;
        DisableScroll(true);
        StartRoutine(CoStart());
    }

    /// <summary>The input is locked, because the moving view would carry a hero who is held into the gargoyles.</summary>
    private IEnumerator CoStart()
    {
        GameController.Instance.level.SetInputState(false);
        cameraScrollController.SetPos(scrollStartPos.Position);
        yield return 0.4f;
        yield return cameraScrollController.CoScroll(scrollStartPos.Position, scrollEndPos.Position, 0.6f, null);
        scrollTarget.Position = scrollEndPos.Position;
        cameraScrollController.SetTarget(scrollTarget);
        DisableScroll(false);
        GameController.Instance.level.SetInputState(true);
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        ScrollTo(scrollStartPos.Position, 1);
        yield return 0.5f;
        level.EndAfter("Solved", level.CompleteWithUIVictory);
    }
}
