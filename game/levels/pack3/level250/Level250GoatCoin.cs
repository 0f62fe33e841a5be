/*
 * Works a stuck coin loose by shaking: FrameStep counts the shakes and moves it from startPos
 * towards targetPos, and the last shake starts CoFall, which drops it, saves it and makes it
 * vanish.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A coin that is stuck: each shake moves it a little, and the last one drops it.</summary>
public sealed class Level250GoatCoin : GoatCoin
{
    public GyroController gyro = null!;
    public int targetShakeCount;
    public Vector3 startPos;
    public Vector3 targetPos;

    private int shakeCount;

    public override bool Detect()
    {
        SoundManager.Instance.PlaySE("Denied");
        level.Announce("Stuck");
        return false;
    }

    protected override void FrameStep()
    {
        // The gyro is asked only while the coin is still stuck and input is open.
        if (IsAquired || level.disableInput || !gyro.UpdateShakeCount(isFirstTime: false) || !level.IsInScreenUpdate(Transform.Position))
        {
            return;
        }

        shakeCount++;
        level.PlaySound("Rattle");
        // The cast keeps the fraction: with a target of 4, the second shake gives 0.5.
        Transform.LocalPosition = Vector3.Lerp(startPos, targetPos, (float)shakeCount / targetShakeCount);
        if (shakeCount == targetShakeCount)
        {
            // Set before the fall, so that shakes during it are not counted.
            IsAquired = true;
            StartRoutine(CoFall());
        }
    }

    private IEnumerator CoFall()
    {
        yield return GameController.Instance.CoTimeAction(0.5f, t => Transform.LocalPosition = targetPos - new Vector3(0, 5 * MathF.Min(t, 1), 0));
        if (Save())
        {
            SoundManager.Instance.PlaySE("Solved");
        }

        Vanish();
    }
}
