namespace Tamsel;

/// <summary>Wins the level as soon as all its targets are shown.</summary>
public sealed class LevelCompleteObserver : SceneComponent
{
    public Trigger trigger;
    public List<SceneObject> targets = [];

    /// <summary>The actions that start when all targets are shown.</summary>
    public List<TargetAction> CompleteActions = [];

    /// <summary>The seconds from then until the level is won.</summary>
    public float waitTime;

    private bool isComplete;

    public enum Trigger
    {
        ActiveAll,
    }

    protected override void FrameStep()
    {
        if (!isComplete && targets.TrueForAll(target => target.Active))
        {
            isComplete = true;
            StartRoutine(CoComplete(GameController.Instance.level));
        }
    }

    private IEnumerator CoComplete(Level level)
    {
        level.SetInputState(false);
        CompleteActions.ForEach(action => action.unit.StartAction(action.id, null));
        yield return waitTime;
        level.Complete();
    }
}
