using Platform.Sounds;
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The broken road on the stage map. It can be joined only while its level waits behind the map; at all other times this object
/// hides with the handle below it, and the road shows whether the stage is cleared.</summary>
public sealed class Level154StageMap : SceneComponent
{
    public SceneObject pathDefault = null!;
    public SceneObject pathComplete = null!;
    public Sound connectStartSound = null!;
    public Sound completeSound = null!;

    private bool isComplete;

    /// <summary>Whether the road has been joined in this opening of the map.</summary>
    public bool IsFinished { get; private set; }

    public void Complete()
    {
        IsFinished = true;
        StartRoutine(CoComplete());
    }

    protected override void CreateStep()
    {
        Level154? level = User.Instance.currentLevel == Common.CONNECT_LEVEL ? GameController.Instance?.RunningLevel as Level154 : null;
        bool isWaiting = level is { IsFinished: false, IsConnected: false };
        int stage = LevelMaster.Instance.db.GetLevelData(Common.CONNECT_LEVEL)!.stage;
        isComplete = !isWaiting && (level is { IsConnected: true } || User.Instance.GetUserLevelData(stage) is { isCleared: true });
        (pathDefault.Active, pathComplete.Active, Object.Active) = (!isComplete, isComplete, isWaiting);
    }

    private IEnumerator CoComplete()
    {
        GameController.Instance.level.SetInputState(false);
        InputManager.Instance.EnableAllInput(false);
        (pathDefault.Active, pathComplete.Active) = (false, true);
        GameController.Instance.SoundAndVibration(completeSound, Vibration.Mode.Pop);
        SoundManager.Instance.StopBGM();
        World.TimeScale = 1;
        yield return 1f;

        ((Level154)GameController.Instance.level).SetComplete();
        Object.GetAbove<StageMapBody>()!.HideMap();
        InputManager.Instance.EnableAllInput(true);
    }
}
