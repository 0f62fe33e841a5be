using Quorvik.Module;

namespace Tamsel;

/// <summary>Abel on his way to the key. A guard in his way knocks him down; if he is lit, they hide from him and all come at once near the top.</summary>
public sealed class Level167AbelArrow : AbelArrow
{
    private const float QuickFallSpeed = 8;
    private const float AttackDepth = 2;

    /// <summary>How finely a way is searched for guards, in units.</summary>
    private const float Stride = 0.1f;

    /// <summary>Abel among the gargoyles.</summary>
    public SceneObject attacked = null!;
    public SceneObject sunlight = null!;
    public Level167Controller controller = null!;

    /// <summary>Copied to where a guard flees from a lit Abel.</summary>
    public SceneObject flight = null!;

    private bool isTarget;
    private bool isAttacked;

    protected override float Floor => controller.abel.Transform.Position.Y;

    /// <summary>The reach of each gargoyle but the one with the key.</summary>
    private List<CircleCollider> gargoyleCols => field ??=
        [.. controller.gargoyles.Where(walker => walker.Object != controller.gargoyle.Object).Select(walker => walker.Get<CircleCollider>()!)];

    public void Shoot(Vector3 startPoint, Vector3 targetPoint, bool isTarget)
    {
        Launch(startPoint);
        this.isTarget = isTarget;
        sunlight.Active = isAttacked = controller.abel.IsLighten;
        if (isAttacked)
        {
            gargoyleCols.ForEach(Scare);
        }

        StartRoutine(CoShoot(targetPoint with { Z = 0 }));
    }

    /// <summary>Whether a guard would knock him down on that way. A lit Abel scares them off.</summary>
    public bool IsBarred(Vector3 from, Vector3 to)
    {
        int steps = (int)(Vector3.Distance(from, to) / Stride);
        return !controller.abel.IsLighten
            && gargoyleCols.Exists(reach => Enumerable.Range(0, steps).Any(i => reach.Bounds.Contains(Vector3.Lerp(from, to, (float)i / steps))));
    }

    /// <summary>He has found the star, and stays where he is.</summary>
    public void Cheer()
    {
        StopAllRoutines();
        Show(fallingAnim2.Object);
    }

    public bool CheckGargoyleHit()
    {
        foreach (CircleCollider reach in gargoyleCols)
        {
            if (reach.Bounds.Contains(Transform.Position))
            {
                SimpleAnimationController anim = reach.Object.GetBelow<SimpleAnimationController>()!;
                anim.PlayAnim("Attack", anim.PlayDefault);
                return true;
            }
        }

        return false;
    }

    public void StartFall() => StartRoutine(controller.abel.HasKey ? CoFalling2(QuickFallSpeed) : CoFalling());

    public override void Finish()
    {
        gargoyleCols.ForEach(reach => reach.Object.Active = true);
        controller.simon.ResetShoot();
        Object.Active = false;
    }

    private void Scare(CircleCollider guard)
    {
        GameController.Instance.ShowParticle(flight, guard.Transform.Position);
        guard.Object.Active = false;
    }

    private IEnumerator CoShoot(Vector3 targetPoint)
    {
        float attackHeight = controller.gargoyle.Transform.Position.Y - AttackDepth;
        for (bool hasArrived = false; !hasArrived;)
        {
            yield return null;
            hasArrived = FlyTowards(targetPoint);
            if (isAttacked && Transform.Position.Y >= attackHeight)
            {
                yield return CoAllGargoyleAttack();
                break;
            }

            if (isTarget && CheckGargoyleHit())
            {
                isTarget = false;
                GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Nope);
                break;
            }
        }

        controller.gargoyle.ShowLockOn(false);
        if (isTarget)
        {
            controller.gargoyle.RemoveKey();
            controller.abel.GetKey();
            GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        }

        controller.abel.level.Announce(isTarget ? "Robbed" : controller.gargoyle.IsLighten ? "Missed" : "TooDark");
        StartFall();
    }

    private IEnumerator CoAllGargoyleAttack()
    {
        SceneObject gang = controller.gargoylesAttack.Object;
        gang.Transform.Position = Transform.Position;
        gang.Active = true;
        controller.gargoylesAttack.PlayAnimSimple("Attack", isHandleInputState: false);
        yield return 0.5f;
        Show(null);
        attacked.Active = true;
        yield return 1f;
        attacked.Active = gang.Active = false;
    }
}
