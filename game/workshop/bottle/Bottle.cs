namespace Tamsel;

/// <summary>A bottle with somebody inside: two fingers turn the cork out, the device is turned over, and then it must be shaken.</summary>
public sealed class Bottle : SceneComponent
{
    private const float TurnsToOpen = 0.5f;
    private const int ShakesToFree = 8;

    public GyroController gyro = null!;
    public SimpleAnimationController anim = null!;
    public Transform cork = null!;

    private Vector3 lastVec;
    private float turns;
    private bool isOpen;
    private bool isStuck;

    protected override void FrameStep()
    {
        if (!isOpen)
        {
            Twist(InputManager.Instance);
        }
        else if (!isStuck)
        {
            TurnOver();
        }
        else if (gyro.IsShakeCounting && gyro.ShakeCount >= ShakesToFree)
        {
            gyro.EndShakeCount();
            anim.PlayAnim("Free", GameController.Instance.level.Complete, isHandleInputState: true);
        }
    }

    /// <summary>The cork rises with each bit of a turn, whichever way round.</summary>
    private void Twist(InputManager input)
    {
        Vector3 vec = input.IsMultiTouch ? input.MultiTouchVec.Direction() : Vector3.Zero;
        turns += MathF.Abs(MathF.Asin(Math.Clamp(Vector3.Cross(lastVec, vec).Z, -1, 1))) / MathF.Tau;
        lastVec = vec;
        cork.LocalScale = new Vector3(1, 1 + turns, 1);
        if (turns >= TurnsToOpen)
        {
            isOpen = true;
            anim.PlayAnimSimple("Open", isHandleInputState: false);
        }
    }

    private void TurnOver()
    {
        if (gyro.Acceleration.Y > 0.5f)
        {
            isStuck = true;
            anim.PlayAnimSimple("Stuck", isHandleInputState: false);
            gyro.StartShakeCount();
        }
    }
}
