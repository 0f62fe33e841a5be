using Quorvik.Module;

namespace Tamsel;

/// <summary>What a touch on its thing sets off, or putting it down. This one counts every touch.</summary>
public class ActionTrigger : SceneComponent
{
    /// <summary>What happens, one after the other.</summary>
    public List<TargetAction> actions = [];

    /// <summary>Whether it works only once.</summary>
    public bool IsOneShot;
    public string sound = "";
    public Vibration.Mode vibrationMode = Vibration.Mode.None;

    /// <summary>Whether it works at all.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Sets everything off if the touch counts, and tells whether it did.</summary>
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
