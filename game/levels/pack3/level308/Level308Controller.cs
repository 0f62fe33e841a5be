namespace Tamsel;

/// <summary>The devil's board in a cellar where it rains. The rain stops for the close-up, and for good when the King has paid: in the end he raises
/// his sword, and the scene answers "Paid".</summary>
public sealed class Level308Controller : DevilsBoardPuzzleController
{
    /// <summary>Has the state "Sword".</summary>
    public SimpleAnimationController kingAnim = null!;
    public SceneObject rainTemplate = null!;

    private SceneObject? rain;
    private bool isDry;

    public override IEnumerator CoStartPuzzle() => CoOpenCloseUp(StopRain);

    public override void Complete(float doorTime) => StartRoutine(CoComplete3(doorTime));

    public void EndRain()
    {
        isDry = true;
        StopRain();
    }

    protected override void StartStep()
    {
        base.StartStep();
        StartRain();
    }

    /// <summary>The rain is also back when the player steps out of the unsolved close-up.</summary>
    protected override void FrameStep()
    {
        if (world.Active && !isDry)
        {
            StartRain();
        }
    }

    private void StartRain() => (rain ??= rainTemplate.Clone()).Active = true;

    private void StopRain()
    {
        rain?.Destroy();
        rain = null;
    }

    private IEnumerator CoComplete3(float delay)
    {
        StopMusicAndInput();
        if (IsSolveSound)
        {
            SoundManager.Instance.PlaySE("Solved2");
        }

        yield return delay;
        yield return CoBackToRoom(StartRain);
        yield return devilsBoard.CoComplete();
        kingAnim.PlayAnimSimple("Sword", isHandleInputState: false);
        level.PlaySEInList("Sword");
        yield return 1f;
        level.CompleteAfter("Paid");
    }
}
