namespace Tamsel;

/// <summary>Counts when the thing touches one of several others, and sets off what belongs to that one: the action at the same place in
/// the list, or else action 0 of the other thing itself.</summary>
public sealed class ActionTriggerOverlapMulti : ActionTrigger
{
    public List<Unit> targetUnits = [];

    /// <summary>What must touch them, if it is not the thing itself.</summary>
    public BoxCollider? triggerCol;

    /// <summary>Whether everything is set off at once.</summary>
    public bool isAllActionOnce;

    private readonly HashSet<int> isActionEnd = [];
    private int index;

    /// <summary>With <see cref="ActionTrigger.IsOneShot"/> each of the others counts once.</summary>
    public override bool CheckTrigger()
    {
        if (!Detect())
        {
            return false;
        }

        isActionEnd.Add(index);
        StartAction();
        GameController.Instance.SoundAndVibration(sound, vibrationMode);
        return true;
    }

    public override bool Detect()
    {
        Bounds box = (triggerCol ?? Get<BoxCollider>())!.Bounds;
        int found = targetUnits.FindIndex(unit => unit.Get<BoxCollider>()!.Bounds.Overlaps(box) && !(IsOneShot && isActionEnd.Contains(targetUnits.IndexOf(unit))));
        index = found < 0 ? index : found;
        return found >= 0;
    }

    public override void StartAction()
    {
        if (isAllActionOnce)
        {
            base.StartAction();
        }
        else
        {
            Start(actions[index]);
        }
    }

    protected override void CreateStep() =>
        actions.AddRange(targetUnits.Skip(actions.Count).Select(unit => new TargetAction { unit = unit }));
}
