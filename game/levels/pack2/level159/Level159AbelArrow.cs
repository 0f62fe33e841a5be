/*
 * Flies Abel along the path that Level159BowController has found, one leg after another, and asks
 * each target on arrival what happens next. A target can take over and end the flight; otherwise
 * he strikes and flies on, and falls when the path is used up. Finish hands control back to the
 * controller.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Abel on his way from target to target.</summary>
public sealed class Level159AbelArrow : AbelArrow
{
    private const float BossMoveTime = 2;
    private const float StrikeTime = 0.5f;
    private const float QuickFallSpeed = 10;

    public Level159Controller controller = null!;

    /// <summary>How far along each leg he begins it.</summary>
    public float prewarmLen = 5;

    protected override float Floor => controller.abel.defaultY;

    public void Shoot(List<Vector3> points, List<Level159Target> targets)
    {
        Launch(points[0]);
        if (targets is [.., { IsBoss: true } boss])
        {
            (Vector3 from, Vector3 to) = (boss.Transform.Position, controller.finalTargetPos.Position);
            // The boss moves to this place during the flight, so the last leg has to end there as
            // well. The list is a copy made by Throw, and the aim's own points stay as they are.
            points[^1] = to;
            GameController.Instance.TimeAction(BossMoveTime, t => boss.Transform.Position = Vector3.Lerp(from, to, t));
        }

        StartRoutine(CoShoot(points, targets));
    }

    public void Fall() => StartRoutine(CoFalling());

    public void Fall2() => StartRoutine(CoFalling2(QuickFallSpeed));

    public override void Finish()
    {
        Object.Active = false;
        controller.ResetShoot();
    }

    private IEnumerator CoShoot(List<Vector3> points, List<Level159Target> targets)
    {
        ClipPlayer looks = body.Get<ClipPlayer>()!;
        for (int idx = 1; idx < points.Count; idx++)
        {
            Vector3 leg = points[idx] - points[idx - 1];
            // With a prewarmLen of 5, a leg of 12 begins 5 along it, and a leg of 3 at its very
            // end; without the minimum he would start beyond the target.
            Transform.Position = points[idx - 1] + (leg.Direction() * MathF.Min(prewarmLen, leg.Length()));
            while (!FlyTowards(points[idx]))
            {
                yield return null;
            }

            // Point idx belongs to target idx - 1. A path with an open end has one point more:
            // with two targets, idx 3 has none to ask.
            if (idx > targets.Count)
            {
                break;
            }

            if (targets[idx - 1].OnAbelHit(this))
            {
                // The target has taken over, so neither the fall nor the remark may follow.
                yield break;
            }

            Transform.LocalAngles = new Vector3(0, leg.X > 0 ? 0 : 180, 0);
            looks.Play("Strike");
            GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Pop);
            yield return StrikeTime;
            looks.Play("Default");
        }

        controller.abel.level.Announce("Missed");
        Fall();
    }
}
