namespace Tamsel;

/// <summary>One step of a scripted level. The level's script calls <see cref="Start"/>, then <see cref="Update"/> each frame until the step is
/// over.</summary>
public sealed class LevelAction
{
    public int id;
    public Type type;
    public SceneObject? target;
    public List<SceneObject> targets = [];

    /// <summary>The seconds for which ShowUnit shows the target.</summary>
    public float value;

    /// <summary>The state that PlayAnimation plays; for the other types, the name of a sound.</summary>
    public string key = "";
    public bool disableInput;
    public CompleteAction completeAction;

    private float time;
    private int index;

    public enum Type
    {
        PlayAnimation,
        ShowUnit,
        ToggleUnit,
    }

    /// <summary>What the level's script does when the step is over.</summary>
    public enum CompleteAction
    {
        None,
        LevelComplete,
        SetFlag,
    }

    public bool IsActive { get; private set; }

    private ClipPlayer Player => target!.Get<ClipPlayer>()!;

    public void Start()
    {
        IsActive = true;
        switch (type)
        {
            case Type.PlayAnimation:
                Player.Play(key);
                return;
            case Type.ShowUnit:
                time = value;
                target!.Active = true;
                break;
            case Type.ToggleUnit when targets.Count > 0:
                index = (index + 1) % targets.Count;
                targets.ForEach(thing => thing.Active = thing == targets[index]);
                break;
            case Type.ToggleUnit:
                target!.Active = !target.Active;
                break;
        }

        SoundManager.Instance.PlaySE(key);
    }

    /// <summary>Returns true once, in the frame in which the step ends.</summary>
    public bool Update()
    {
        time -= World.Current.FrameTime;
        if (!IsActive || (type == Type.PlayAnimation && Player.ProgressOf(key) < 1) || (type == Type.ShowUnit && time > 0))
        {
            return false;
        }

        IsActive = false;
        switch (type)
        {
            case Type.PlayAnimation: Player.Enabled = false; break;
            case Type.ShowUnit: target!.Active = false; break;
        }

        return true;
    }
}
