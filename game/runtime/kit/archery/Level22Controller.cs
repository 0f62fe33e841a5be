namespace Tamsel;

/// <summary>Wins a level when arrows have hit all that there is to hit.</summary>
public sealed class Level22Controller : SceneComponent
{
    public List<ArrowTarget> targets = [];

    /// <summary>The bow that is put away at the end, if the level has one.</summary>
    public BowController? bowController;

    /// <summary>The seconds from the last hit to the win.</summary>
    public float finishTime = 1;

    private bool isFinished;

    protected override void FrameStep()
    {
        if (!isFinished && targets.TrueForAll(target => target.IsDead))
        {
            isFinished = true;
            StartRoutine(CoFinish());
        }
    }

    private IEnumerator CoFinish()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        bowController?.DisableShoot = true;
        GameController.Instance.PlayAnimation(Get<ClipPlayer>(), "Complete");
        yield return finishTime;
        level.Complete();
    }
}
