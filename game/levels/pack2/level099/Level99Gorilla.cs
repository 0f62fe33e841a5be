using Quorvik.Module;

namespace Tamsel;

/// <summary>The gorilla on the path. An arrow enrages him, the rock fells him: then the level announces "Felled".</summary>
public sealed class Level99Gorilla : ArrowTarget
{
    public BoxCollider rockCol = null!;
    public SceneObject rope = null!;

    /// <summary>His figure without the bow.</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>Whether the rock is still there after it has struck him.</summary>
    public bool isRockNobreak;

    /// <summary>Whether his fall wins the level, and after how many seconds.</summary>
    public bool isDeadAndComplete = true;
    public float finishTime = 1;

    /// <summary>The bow with which he shoots in star mode, and the target that only he can break.</summary>
    public BowController bowController = null!;
    public StarArrowTarget starArrowTarget = null!;
    public SceneObject gorillaArcher = null!;
    public BowController? patrickController;

    private bool isFinished;

    /// <summary>He takes the bow. From now on neither the rock nor his own arrows harm him.</summary>
    public void StartShoot()
    {
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Pop);
        isFinished = true;
        col.Enabled = false;
        anim.Object.Active = false;
        gorillaArcher.Active = true;
        starArrowTarget.SetBreakable(true);
        bowController.Object.Active = true;
        patrickController?.Object.Active = false;
    }

    protected override void CreateStep() => col = Get<BoxCollider>()!;

    protected override void FrameStep()
    {
        if (!isFinished && col.Bounds.Overlaps(rockCol.Bounds))
        {
            col.Enabled = false;
            isFinished = true;
            StartRoutine(CoDead());
        }
    }

    protected override void OnArrowHit()
    {
        Level level = GameController.Instance.level;
        isFinished = true;
        SoundManager.Instance.PlaySE("Monster2");
        level.SetInputState(false);
        anim.PlayAnim("Attack", level.FailAndReloadLevel);
    }

    private IEnumerator CoDead()
    {
        Level level = GameController.Instance.level;
        rockCol.Object.Active = isRockNobreak;
        rope.Active = false;
        SoundManager.Instance.PlaySE("Hit2");
        GameController.Instance.SoundAndVibration("Monster1", Vibration.Mode.Nope);
        Get<MadMonkey>()!.Dead();
        level.Announce("Felled");
        if (isDeadAndComplete)
        {
            level.SetInputState(false);
            yield return finishTime;
            level.Complete();
        }
    }
}
