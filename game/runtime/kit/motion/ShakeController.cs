namespace Tamsel;

/// <summary>Shakes a thing for a while.</summary>
public sealed class ShakeController : SceneComponent
{
    private Vector3 defaultPos;
    private bool isShaking;

    /// <summary>Begins, if it does not shake already.</summary>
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

    /// <summary>Puts it back and lets it be shaken anew. A shake that has begun still goes on to its end.</summary>
    public void Reset()
    {
        if (isShaking)
        {
            Transform.Position = defaultPos;
            isShaking = false;
        }
    }

    /// <summary>Somewhere near, drawn by chance.</summary>
    internal static Vector3 Tremble(float length) =>
        new(World.Current.Decoration.Range(-length, length), World.Current.Decoration.Range(-length, length), 0);

    /// <summary>Who is hidden in the middle of it is at rest when he comes back.</summary>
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
