using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe after Kai has let go of him: he falls to the floor, or sword first onto the spider woman.</summary>
public sealed class Level232PepeFalling : SceneComponent
{
    public BoxCollider floorCol = null!;
    public Level232Pepe pepe = null!;

    /// <summary>Where Kai must be for a plunge.</summary>
    public BoxCollider attackArea = null!;

    public SceneObject pepeFalling = null!;
    public SceneObject pepeAttacking = null!;
    public BoxCollider arachneTargetCol = null!;
    public Level232Arachne arachne = null!;
    public NoiseDead attackEffect = null!;
    public CompleteSwitcher completeSwitcher = null!;

    private const float StartSpeed = 10;
    private const float SpeedUpEachFrame = 1.02f;
    private const int Headline = 3022;

    public void StartFall()
    {
        (pepeFalling.Active, pepeAttacking.Active) = (true, false);
        StartRoutine(CoFall());
    }

    public void StartAttack()
    {
        (pepeFalling.Active, pepeAttacking.Active) = (false, true);
        StartRoutine(CoAttack());
    }

    private IEnumerator CoFall()
    {
        yield return CoDropOnto(floorCol);
        GameController.Instance.level.Announce("Missed");
        GoHome();
    }

    private IEnumerator CoAttack()
    {
        SoundManager.Instance.PlaySE("Sword4");
        yield return CoDropOnto(arachneTargetCol);
        (attackEffect.Object.Active, arachne.sweat.Active) = (true, false);
        attackEffect.Dead(0.5f, 0.5f, isSetInactive: true);
        SoundManager.Instance.PlaySE("Hit3");
        GameController.Instance.SoundAndVibration("Monster2", Vibration.Mode.Nope);
        arachne.dead.Dead(1, 0.5f, isSetInactive: false);
        arachne.anim.PlayAnim("Lose", () =>
        {
            GoHome();
            // Left to the GameController, since GoHome has just switched this object off.
            GameController.Instance.DelayedAction(() => completeSwitcher.Complete(true, Headline, 0), 1);
        });
    }

    /// <summary>
    /// Drops him faster and faster until his height is the upper edge of the goal. If he starts at
    /// or below that edge, he is put on it at once.
    /// </summary>
    private IEnumerator CoDropOnto(BoxCollider goal)
    {
        float top = goal.Bounds.Max.Y;
        // Tests the coming step before taking it, so he does not sink into the goal. At a frame
        // time of 0.02 the first step is 10 * 0.02 = 0.2; from 0.15 above the edge the loop is
        // skipped and the line after it sets him down.
        for (float speed = StartSpeed; Transform.Position.Y - (speed * World.FrameTime) > top; speed *= World.Growth(SpeedUpEachFrame))
        {
            Transform.Position -= new Vector3(0, speed * World.FrameTime, 0);
            yield return null;
        }

        Transform.Position = Transform.Position with { Y = top };
    }

    private void GoHome()
    {
        pepe.Reset();
        Object.Active = false;
    }
}
