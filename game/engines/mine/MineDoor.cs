namespace Tamsel;

/// <summary>The way out of a room of the mine. It opens when all its torches burn.</summary>
public sealed class MineDoor : SceneComponent
{
    public List<MineTorch> torches = [];
    public SimpleAnimationController anim = null!;

    /// <summary>The doorway.</summary>
    public BoxCollider col = null!;
    public MineDungeon dungeon = null!;

    /// <summary>A leaf that slides out of a mask: from the opening on it is seen only inside masks.</summary>
    public SpriteRenderer? door;

    /// <summary>Their water stops for good when it opens.</summary>
    public List<MineWaterOutlet> outlets = [];

    public bool IsOpen { get; private set; }

    private static Level level => GameController.Instance.level;

    public IEnumerator CoDoorOpen()
    {
        IsOpen = true;
        level.SetInputState(false);
        outlets.ForEach(outlet => outlet.ForceStop());
        if (door is not null)
        {
            door.Mask = MaskMode.Inside;
            yield return null;
        }

        anim.PlayAnimSimple("Open", isHandleInputState: false);
        level.PlaySound("Door");
        level.Announce("DoorOpens");
        yield return 1f;
        if (dungeon.IsDoorOpenAndClear)
        {
            dungeon.units.ForEach(unit => unit.CancelDrag());
            level.PlaySound("Solved2");
            while (level.IsShowing("DoorOpens"))
            {
                yield return null;
            }

            level.Complete();
        }
        else if (!dungeon.IsLost)
        {
            level.SetInputState(true);
            dungeon.SetAllUnitMovable();
        }
    }

    protected override void FrameStep()
    {
        if (!IsOpen && !dungeon.IsLost && torches.TrueForAll(static torch => torch.IsFired))
        {
            StartRoutine(CoDoorOpen());
        }
    }
}
