using Quorvik.Module;

namespace Tamsel;

/// <summary>The mine knight. Facing right, he bats on every arrow that reaches him, always in the same direction.</summary>
public sealed class Level196Knight : MineUnit
{
    public FireArrow fireArrowTemplate = null!;

    /// <summary>Where his arrows begin. Their direction is the one from here to <see cref="arrowTargetPos"/> at the start.</summary>
    public Transform arrowHitPos = null!;
    public Transform arrowTargetPos = null!;

    private const float ArrowSpeed = 20;
    private const float ArrowScale = 0.5f;

    /// <summary>They begin inside him, and he must not bat them again.</summary>
    private readonly HashSet<FireArrow> batted = [];
    private Vector2 arrowV;

    protected override void StartStep() => arrowV = (arrowTargetPos.Position - arrowHitPos.Position).Direction().AsVector2();

    protected override void TriggerEnterStep(Collider other)
    {
        if (IsDead || other.Object.Tag != "Arrow" || other.Get<FireArrow>() is not { } incoming || batted.Contains(incoming))
        {
            return;
        }

        if (dir == -1)
        {
            MineDungeon.Remark("FromBehind");
            return;
        }

        FireArrow arrow = fireArrowTemplate.Object.Clone(level.Object).Get<FireArrow>()!;
        batted.Add(arrow);
        arrow.Transform.LocalScale = new Vector3(ArrowScale);
        arrow.Transform.Position = arrowHitPos.Position with { Z = 0 };
        arrow.Shoot(arrowV * ArrowSpeed);
        if (incoming.IsFired)
        {
            arrow.OnFire();
        }

        GameController.Instance.SoundAndVibration("SwordHit", Vibration.Mode.Pop);
        anim.PlayAnim("Hitback", EndSwing, isHandleInputState: true);
        incoming.Object.Destroy();
    }

    /// <summary>The arrow may have opened the door meanwhile, whose lock has to stay. If not, he stood in the wrong place.</summary>
    private void EndSwing()
    {
        anim.PlayDefault();
        level.SetInputState(!door.IsOpen);
        MineDungeon.Remark("OffMark");
    }
}
