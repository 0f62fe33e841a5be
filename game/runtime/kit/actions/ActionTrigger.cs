using Quorvik.Module;

namespace Tamsel;

/// <summary>Starts actions and plays a sound when its unit is tapped or dropped. Derived triggers add a condition.</summary>
public class ActionTrigger : SceneComponent
{
    /// <summary>The actions to start, in this order.</summary>
    public List<TargetAction> actions = [];

    /// <summary>Whether it works only once.</summary>
    public bool IsOneShot;
    public string sound = "";
    public Vibration.Mode vibrationMode = Vibration.Mode.None;

    /// <summary>Whether it works at all.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Starts the actions if the condition holds, and returns whether it did.</summary>
    public virtual bool CheckTrigger()
    {
        if (!IsActive || !Detect())
        {
            return false;
        }

        StartAction();
        SoundManager.Instance.PlaySE(sound);
        IsActive = !IsOneShot;
        return true;
    }

    public virtual bool Detect()
    {
        GameController.Instance.PlayVibration(vibrationMode);
        return true;
    }

    public virtual void StartAction() => actions.ForEach(Start);

    protected void Start(TargetAction action) => action.unit.StartAction(action.id, Get<Unit>());
}
