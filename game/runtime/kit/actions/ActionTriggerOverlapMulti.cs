namespace Tamsel;

/// <summary>Fires when its unit is dropped on one of several targets. It starts the action with the same index as that target, or action 0 of the
/// target itself if the list is shorter.</summary>
public sealed class ActionTriggerOverlapMulti : ActionTrigger
{
    public List<Unit> targetUnits = [];

    /// <summary>The collider that must overlap a target; left out, the unit's own.</summary>
    public BoxCollider? triggerCol;

    /// <summary>Whether a hit on any target starts all actions.</summary>
    public bool isAllActionOnce;

    private readonly HashSet<int> isActionEnd = [];
    private int index;

    /// <summary>With <see cref="ActionTrigger.IsOneShot"/>, each target fires only once.</summary>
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
