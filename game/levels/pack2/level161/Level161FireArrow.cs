/*
 * Goes from Off to On when it is shot and to Aquired when Abel strikes it. The gate shoots it only
 * while the state is Off. Shoot flies it from the gate to its own place in the scene, and
 * OnAbelHit gives Abel the fire, hides the arrow and lets him fall.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The burning arrow. It flies out of the gate to where the scene has put it, and waits there for Abel.</summary>
public sealed class Level161FireArrow : Level161ArrowTarget
{
    private const float flyZ = -1.2f;
    private const float FlyTime = 0.7f;

    public enum State
    {
        Off,
        On,
        Aquired,
    }

    public State state { get; private set; }

    public void Shoot(Vector3 from)
    {
        (Object.Active, state) = (true, State.On);
        StartRoutine(CoShoot(from));
    }

    public override bool OnAbelHit(Level161AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        // The fire has to be given before StartFall, which picks the quick fall by Abel.HasFire.
        arrow.Abel.GetFireArrow();
        (Object.Active, state) = (false, State.Aquired);
        arrow.StartFall();
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        return true;
    }

    /// <summary>
    /// The place and the turn from the scene are read first, because the flight overwrites both and
    /// needs them as its end.
    /// </summary>
    private IEnumerator CoShoot(Vector3 from)
    {
        (Vector3 targetPos, Quaternion targetRot) = (Transform.Position, Transform.LocalRotation);
        Quaternion startRot = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(targetPos.Y, targetPos.X) - MathF.Atan2(from.Y, from.X));
        yield return GameController.Instance.CoTimeAction(FlyTime, t =>
        {
            Transform.Position = Vector3.Lerp(from, targetPos, t) with { Z = flyZ };
            Transform.LocalRotation = Quaternion.Slerp(startRot, targetRot, t);
        });
        SoundManager.Instance.PlaySE("Arrow");
    }
}
