using Quorvik.Module;

namespace Tamsel;

/// <summary>The winch of the drawbridge on the stage map. It works only while its level waits behind the map. Once that is
/// done, it stands there mended.</summary>
public sealed class Level328MapImage : SceneComponent
{
    private const int LevelNumber = 328;

    /// <summary>The degrees that the gears turn in a frame. Time stands still behind the map.</summary>
    private const float rotateAngle = 1;
    private const int FadeFrames = 60;

    public Transform gearOriginal = null!;

    /// <summary>The gear that the player brings.</summary>
    public SceneObject gearAdded = null!;
    public SceneObject lineNotConnected = null!;
    public SceneObject lineConnected = null!;

    private bool isGearAdded;
    private bool isInit;

    public bool isActive { get; private set; }

    public void Init()
    {
        isInit = true;
        var level = (Level328)GameController.Instance.level;
        if (level.IsComplete)
        {
            SetGear();
        }
        else
        {
            level.AttachGearCanvas(this, Object.GetAbove<StageMapBody>()!.GetStageMap()!);
        }
    }

    public void SetGear()
    {
        (gearAdded.Active, lineConnected.Active, lineNotConnected.Active) = (true, true, false);
        isGearAdded = true;
        gearOriginal.LocalAngles = gearAdded.Transform.LocalAngles = Vector3.Zero;
    }

    public void Complete() => StartRoutine(CoComplete());

    protected override void CreateStep()
    {
        isActive = User.Instance.currentLevel == LevelNumber && GameController.Instance?.RunningLevel is Level328;
        if (!isActive && User.Instance.IsClearedOrSkipped(LevelMaster.Instance.db.StageOf(LevelNumber)))
        {
            SetGear();
        }
    }

    protected override void FrameStep()
    {
        if (!isActive)
        {
            return;
        }

        if (!isInit)
        {
            Init();
        }

        gearOriginal.LocalAngles -= new Vector3(0, 0, rotateAngle);
        if (isGearAdded)
        {
            gearAdded.Transform.LocalAngles += new Vector3(0, 0, rotateAngle);
        }
    }

    private IEnumerator CoComplete()
    {
        GameController.Instance.level.SetInputState(false);
        InputManager.Instance.EnableAllInput(false); // or the map could be closed, and the win would be lost with it; the fader gives the input back
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        SetGear();
        World.TimeScale = 1;
        yield return 1f;
        Fader.Fade(FadeFrames, () =>
        {
            ((Level328)GameController.Instance.level).SetComplete();
            Object.GetAbove<StageMapBody>()!.HideMapNoSound();
        });
    }
}
