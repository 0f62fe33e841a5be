namespace Tamsel;

/// <summary>A hero who is carried through the mine.</summary>
public class MineUnit : PhysicalDragUnitSimple
{
    public MineDungeon dungeon = null!;

    /// <summary>A bow that leaves the finger to him while he stands before it.</summary>
    public BowController? bowController;
    public MineDoor door = null!;
    public SimpleAnimationController anim = null!;
    public MineHandTorch? handTorch;

    public bool IsExit { get; private set; }

    public bool IsDead { get; private set; }

    public NoiseDead dead => field ??= Get<NoiseDead>()!;

    protected static Level level => GameController.Instance.level;

    /// <summary>Fails the level, unless he is out of danger because he has left or the door has won it.</summary>
    public void Dead()
    {
        if (IsDead || IsExit || (door.IsOpen && dungeon.IsDoorOpenAndClear))
        {
            return;
        }

        level.PlaySEInList("Fire");
        level.SetInputState(false);
        IsDead = true;
        anim.PlayAnimSimple("Surprise", isHandleInputState: false);
        Disappear();
        GameController.Instance.DelayedAction(level.FailAndReloadLevel, 1);
    }

    public void Disappear()
    {
        SetKinematic(true);
        dead.Dead(1, 0, isSetInactive: true);
        handTorch?.Object.Active = false;
    }

    protected override void FrameStep()
    {
        if (IsExit || IsDead)
        {
            return;
        }

        base.FrameStep();
        if (bowController is not null && !dungeon.IsBowControllerActivateTarget)
        {
            bowController.IsInactive = bowController.IsIntersects(col);
        }

        if (!dungeon.IsDoorOpenAndClear && door.IsOpen && col.Bounds.Overlaps(door.col.Bounds))
        {
            Exit();
        }
    }

    private void Exit()
    {
        IsExit = true;
        Disappear();
        Transform.Position = door.Transform.Position;
        if (!dungeon.CheckComplete())
        {
            level.PlaySound("Solved");
        }
    }
}
