namespace Tamsel;

/// <summary>Wins the level as soon as all of some objects are shown.</summary>
public sealed class LevelCompleteObserver : SceneComponent
{
    public Trigger trigger;
    public List<SceneObject> targets = [];

    /// <summary>What happens first.</summary>
    public List<TargetAction> CompleteActions = [];

    /// <summary>The seconds that the player has to see it.</summary>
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
