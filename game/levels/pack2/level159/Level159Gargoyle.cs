namespace Tamsel;

/// <summary>A gargoyle that was let out of the cage. It patrols until Abel bounces off it, which sends it back there.</summary>
public sealed class Level159Gargoyle : Level159Target
{
    private const float FlyOutTime = 0.6f;

    /// <summary>How near to its far end a gargoyle counts as turning round there.</summary>
    private const float TurnRange = 0.1f;

    private Level159Lever lever = null!;

    public bool IsDead { get; private set; } = true;

    public override bool IsTarget => !IsDead;

    private PatrolCharacter Walker => Get<PatrolCharacter>()!;

    public void Init(Transform t1, Transform t2, float speed, Level159Lever lever)
    {
        this.lever = lever;
        Object.Active = true;
        StartRoutine(CoStart(t1, t2, speed));
    }

    public override void StartShoot() => Walker.IsPausing = true;

    public override void Resume() => Walker.IsPausing = false;

    public override bool OnAbelHit(Level159AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        if (!IsDead)
        {
            Dead();
            lever.AddGargoyle();
        }

        return false;
    }

    public void Dead()
    {
        IsDead = true;
        Get<NoiseDead>()?.Dead(1, 0, isSetInactive: true);
    }

    private IEnumerator CoStart(Transform t1, Transform t2, float speed)
    {
        Vector3 from = Transform.Position;
        Transform.LocalAngles = new Vector3(0, t1.Position.X > from.X ? 0 : 180, 0);
        yield return GameController.Instance.CoTimeAction(FlyOutTime, t => Transform.Position = Vector3.Lerp(from, t1.Position, t));
        (Walker.moveTargets, Walker.speed, IsDead) = ([t1, t2], speed, false);

        // Two of them keep apart, since Abel needs one that he can hit alone.
        Level159Gargoyle? fellow = Object.Parent!.GetAllBelow<Level159Gargoyle>().Find(other => other != this && !other.IsDead);
        while (fellow is { IsDead: false } && Vector3.Distance(fellow.Transform.Position, t2.Position) > TurnRange)
        {
            yield return null;
        }

        Walker.Enabled = true;
    }
}
