using Quorvik.Module;

namespace Tamsel;

/// <summary>The copy of the header, whose pin is the key of Pepe's cage. Its <see cref="HeaderCopy"/> writes the stage and the title.</summary>
public sealed class Level219Canvas : SceneComponent
{
    /// <summary>Where the key can be taken. It follows <see cref="hitPosition"/>, which lies in the header.</summary>
    public BoxCollider hitRect = null!;
    public Transform hitPosition = null!;
    public Level219Kai Kai = null!;
    public Level219Kai KaiWithKey = null!;
    public SceneObject Pin = null!;
    public NoiseDead lockDead = null!;
    public SceneObject lockKey = null!;
    public Transform moveToPosition = null!;
    public SimpleAnimationController pepeAnim = null!;

    private bool isKeyAquired;

    /// <summary>Whether the last touch took the key: it must not open the explanation of the gauge too.</summary>
    private bool isKeyTouch;

    private static Level level => GameController.Instance.level;

    public void StartDragKey()
    {
        if (isKeyAquired)
        {
            return;
        }

        (Kai.Object.Active, KaiWithKey.Object.Active, Pin.Active) = (false, true, false);
        level.ForceStartDrag(KaiWithKey);
        level.PlaySound("Solved");
        level.Announce("KeyTaken");
        isKeyAquired = true;
    }

    public void OpenCage()
    {
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
        GameController.Instance.SoundAndVibration("DoorClose", Vibration.Mode.Nope);
        level.PlaySound("Solved2");
        lockKey.Active = true;
        lockDead.Dead(1, 0, isSetInactive: false);
        StartRoutine(CoComplete());
    }

    /// <summary>The plate explains its gauge, as the real one does.</summary>
    public void OnPressPlate()
    {
        if (!isKeyTouch)
        {
            UIManager.Instance?.OnPressHeader();
        }
    }

    protected override void FrameStep()
    {
        isKeyTouch &= InputManager.Instance.State != InputManager.TouchState.Down;
        if (!isKeyAquired)
        {
            hitRect.Transform.Position = hitPosition.Position with { Z = 0 };
            if (level.IsTouchObject(hitRect))
            {
                isKeyTouch = true;
                StartDragKey();
            }
        }
    }

    private IEnumerator CoComplete()
    {
        yield return GameController.Instance.CoMove(KaiWithKey.Transform, moveToPosition.Position, 1);
        pepeAnim.PlayAnimSimple("Joy", isHandleInputState: false);
        level.CompleteAfter("Delivery");
    }
}
