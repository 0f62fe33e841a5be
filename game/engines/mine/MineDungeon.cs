namespace Tamsel;

/// <summary>A room of the dark mine, whose door opens when its wall torches burn.
/// <para>A scene holds this class beside its <see cref="Level"/>, a <c>MineDarkness</c>, a <c>MineDoor</c> and for each <c>MineTorch</c> a
/// <c>MineLine</c> that leads to the door. Fire comes from a hero (<c>MineAbel</c> or <c>MineKnight</c> with a <see cref="MineUnit"/>; for
/// floors see <see cref="PhysicalDragUnitSimple"/>), a burning arrow or a <c>MineRat</c>. <c>MineFlame</c>, <c>MineWisp</c>,
/// <c>MineOutlet</c> and <see cref="MineRock"/> are in the way.</para>
/// <para>The cast answers through <see cref="PuzzleShow"/>: "TorchLit", "TorchOut", "Relit", "ColdArrow", "ArrowStopped", and "Wasted" when a
/// rat's flame has lit nothing. The victory waits for the end of "DoorOpens", or of "AllOut" where the heroes walk out.</para></summary>
public class MineDungeon : SceneComponent
{
    public List<MineTorch> torches = [];
    public List<MineUnit> units = [];
    public BowController? bowController;

    /// <summary>Whether the opening door wins the level. Otherwise every hero has to walk into it.</summary>
    public bool IsDoorOpenAndClear = true;

    /// <summary>Whether the bow still waits for its torch.</summary>
    public bool IsBowControllerActivateTarget
    {
        get
        {
            foreach (MineTorch torch in torches)
            {
                if (torch.activateTarget is not null && torch.activateTarget == bowController)
                {
                    return true;
                }
            }

            return false;
        }
    }

    internal bool IsLost => units.Exists(static unit => unit.IsDead);

    private static Level level => GameController.Instance.level;

    /// <summary>Completes the mine if every hero has left it.</summary>
    public bool CheckComplete()
    {
        bool isEmpty = units.TrueForAll(unit => unit.IsExit);
        if (isEmpty)
        {
            Complete();
        }

        return isEmpty;
    }

    public void Complete()
    {
        level.PlaySound("Solved2");
        level.SetInputState(false);
        GameController.Instance.DelayedAction(() => level.CompleteAfter("AllOut"), 1);
    }

    /// <summary>Puts the bow away and frees the heroes for their walk to the door.</summary>
    public void SetAllUnitMovable()
    {
        if (bowController is not null)
        {
            (bowController.IsInactive, bowController.Object.Active) = (true, false);
        }

        foreach (MineUnit unit in units.Where(unit => !unit.IsDead && !unit.IsExit))
        {
            (unit.Enabled, unit.col.Enabled) = (true, true);
            unit.SetKinematic(false);
            unit.anim.PlayAnimSimple("Idle", isHandleInputState: false);
        }
    }

    /// <summary>Announces a passing event, unless an ending is being played, which it would replace. A pause locks the input too,
    /// but must not swallow the event: "Wasted" ends the level.</summary>
    internal static void Remark(string state)
    {
        if (!level.disableInput || level.IsPausing)
        {
            level.Announce(state);
        }
    }

    /// <summary>The first wall torch that a box touches, among the lit or the unlit ones.</summary>
    internal MineTorch? TorchAt(Collider box, bool isLit)
    {
        foreach (MineTorch torch in torches)
        {
            if (torch.IsFired == isLit && torch.col.Bounds.Overlaps(box.Bounds))
            {
                return torch;
            }
        }

        return null;
    }
}
