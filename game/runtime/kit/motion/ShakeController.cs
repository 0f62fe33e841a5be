using Quorvik.Module;

namespace Tamsel;

/// <summary>Shakes a thing for a while.</summary>
public sealed class ShakeController : SceneComponent
{
    private Vector3 defaultPos;
    private bool isShaking;

    /// <summary>Starts shaking. Returns false if it is shaking already.</summary>
    /// <param name="time">For how many seconds.</param>
    /// <param name="shakeLen">How far it moves to each side.</param>
    public bool StartShake(float time, float shakeLen)
    {
        if (isShaking)
        {
            return false;
        }

        defaultPos = Transform.Position;
        StartRoutine(CoShaking(time, shakeLen));
        return true;
    }

    /// <summary>Moves it back to its position and allows a new shake. A running shake is not stopped.</summary>
    public void Reset()
    {
        if (isShaking)
        {
            Transform.Position = defaultPos;
            isShaking = false;
        }
    }

    /// <summary>Somebody is knocked down so hard that it shakes, and gets up again. The input is locked meanwhile.</summary>
    /// <param name="victim">Has the state "Lose".</param>
    /// <param name="onImpact">What else the blow does.</param>
    public IEnumerator CoStruck(SimpleAnimationController victim, Action? onImpact = null)
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        victim.PlayAnim("Lose", victim.PlayDefault);
        yield return 1f / 3;
        GameController.Instance.SoundAndVibration("Hit2", Vibration.Mode.Nope);
        StartShake(0.5f, 0.1f);
        onImpact?.Invoke();
        yield return 0.5f;
        level.SetInputState(true);
    }

    /// <summary>A random offset of at most that length on each axis, in whole pixels: scenery that lies between two is blurred, and takes several
    /// times as long to draw.</summary>
    internal static Vector3 Tremble(float length)
    {
        World world = World.Current;
        float pixels = world.ScreenSize.Y / (2 * world.Camera.Size);
        return Vector3.Round(new Vector3(world.Decoration.Range(-length, length), world.Decoration.Range(-length, length), 0) * pixels) / pixels;
    }

    /// <summary>An object that is hidden while it shakes is back at its position when it is shown again.</summary>
    protected override void DisableStep()
    {
        if (!Object.ActiveInScene)
        {
            Reset();
        }
    }

    /// <summary>It moves in every other frame.</summary>
    private IEnumerator CoShaking(float time, float shakeLen)
    {
        isShaking = true;
        int cnt = 0;
        for (float elapsed = 0; elapsed <= time;)
        {
            elapsed += World.FrameTime;
            if (cnt++ % 2 == 1)
            {
                Transform.Position = defaultPos + Tremble(shakeLen);
            }

            yield return null;
        }

        Transform.Position = defaultPos;
        isShaking = false;
    }
}
