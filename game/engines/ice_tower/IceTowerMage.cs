using Quorvik.Module;

namespace Tamsel;

/// <summary>The mage of a tower room. A line from a flame puts its fire into his hand, and a tap away from him throws it. He must touch the key
/// and then the door.
/// <para>A level begins with <c>use="IceRoom"</c>, whose comment lists its parts. The room announces "Charged", "Iced" (he touches a key that
/// is still in its ice), "Locked", "Unlocked", "Caught" and "Leaving", and plays "Solved" when he has gone.</para></summary>
public sealed class IceTowerMage : PhysicalDragUnitSimple
{
    public Fireball fireballBlueTemplate = null!;
    public Fireball fireballRedTemplate = null!;
    public Transform firePos = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>A tap nearer than this to <see cref="firePos"/> throws nothing.</summary>
    public float minFireDistance = 2;

    /// <summary>The flames in his hand.</summary>
    public SceneObject fireBlue = null!;
    public SceneObject fireRed = null!;
    public BoxCollider? doorCol;
    public WeightObject? weightObject;
    public BoxCollider? keyCol;
    public bool IsDoorLocked;

    /// <summary>The ice round the key.</summary>
    public IceBlock? iceBlock;

    /// <summary>Units a second.</summary>
    private const float FireSpeed = 10;
    private const float FireTime = 3;
    private const float DissolveTime = 1;

    private bool isComplete;
    private bool wasAtKey;
    private bool wasAtDoor;

    public enum FireType
    {
        None,
        Blue,
        Red,
    }

    public FireType CurrentFireState { get; private set; }

    private static Level Level => GameController.Instance.level;

    /// <summary>Puts a fire into his hand, unless he holds one.</summary>
    public void SetFire(FireType f)
    {
        if (CurrentFireState == FireType.None)
        {
            Hold(f);
            Level.Announce("Charged");
        }
    }

    /// <summary>Throws his fire towards the finger.</summary>
    public void Fire()
    {
        (Vector2 start, Vector2 target) = (firePos.Position.AsVector2(), touchPosition());
        if (Vector2.Distance(start, target) < minFireDistance)
        {
            return;
        }

        SetDir(target.X < start.X ? -1 : 1);
        anim.PlayAnim("Magic", EndMagic);
        Fireball template = CurrentFireState == FireType.Blue ? fireballBlueTemplate : fireballRedTemplate;
        template.Object.Clone(Level.Object).Get<Fireball>()!.Fire(start, target, FireSpeed, FireTime);
        Hold(FireType.None);
    }

    public void Dead()
    {
        Dissolve("Freezing");
        Level.Announce("Caught");
        GameController.Instance.DelayedAction(Level.FailAndReloadLevel, DissolveTime);
    }

    public IEnumerator CoExitDoor()
    {
        SoundManager.Instance.StopBGM();
        Dissolve("Solved2");
        Transform.Position = doorCol!.Transform.Position;
        Level.Announce("Leaving");
        yield return DissolveTime;
        Level.CompleteAfter("Solved");
    }

    protected override void FrameStep()
    {
        if (isComplete || Level.disableInput)
        {
            return;
        }

        base.FrameStep();
        InputManager input = InputManager.Instance;
        if (CurrentFireState != FireType.None && input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject()
            && !col.Bounds.Contains(new Vector3(touchPosition(), 0)))
        {
            Fire();
        }

        TryKey();
        TryDoor();
        weightObject?.IsWeightActive = !isDragging;
    }

    private void TryKey()
    {
        bool isAtKey = IsDoorLocked && Touches(keyCol);
        if (isAtKey && iceBlock is not { IsMelt: false })
        {
            IsDoorLocked = false;
            keyCol!.Object.Active = false;
            doorCol?.Get<NoiseDead>()?.Dead(DissolveTime, 0, isSetInactive: false);
            SoundManager.Instance.PlaySE("OpenDoor");
            Level.Announce("Unlocked");
        }
        else if (isAtKey && !wasAtKey)
        {
            Level.Announce("Iced");
        }

        wasAtKey = isAtKey;
    }

    private void TryDoor()
    {
        bool isAtDoor = Touches(doorCol);
        if (isAtDoor && !IsDoorLocked)
        {
            StartRoutine(CoExitDoor());
        }
        else if (isAtDoor && !wasAtDoor)
        {
            Level.Announce("Locked");
        }

        wasAtDoor = isAtDoor;
    }

    private bool Touches(Collider? other) => other is not null && col.Bounds.Overlaps(other.Bounds);

    private void Hold(FireType fire) => (CurrentFireState, fireBlue.Active, fireRed.Active) = (fire, fire == FireType.Blue, fire == FireType.Red);

    /// <summary>Another state may have taken the place of the throw, and is not cut short.</summary>
    private void EndMagic()
    {
        if (anim.Get<ClipPlayer>()!.Playing == "Magic")
        {
            anim.PlayDefault();
        }
    }

    /// <summary>Ends the play: he stays where he is and fades away.</summary>
    private void Dissolve(string sound)
    {
        isComplete = true;
        Level.SetInputState(false);
        GameController.Instance.SoundAndVibration(sound, Vibration.Mode.Nope);
        CancelDrag();
        SetKinematic(true);
        rb.Gravity = 0;
        Get<NoiseDead>()!.Dead(DissolveTime, 0, isSetInactive: false);
    }
}
