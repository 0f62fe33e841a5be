namespace Tamsel;

/// <summary>Dalua on his stage. He wards off everything until the light has blinded him, and from then on nothing.</summary>
public sealed class Level71Dalua : Unit
{
    /// <summary>Who is dropped on this attacks him.</summary>
    public BoxCollider bodyCol = null!;
    public Level71Unit archer = null!;

    private SimpleAnimationController anim = null!;
    private bool isDead;

    public bool IsFloating { get; private set; }

    /// <summary>Whether the light spell has blinded him.</summary>
    public bool IsLightend { get; private set; }

    /// <summary>Strikes back and rises into the air.</summary>
    public void Attack()
    {
        if (!IsLightend)
        {
            IsFloating = true;
            anim.PlayAnim("Attack", Rest);
        }
    }

    public void Guard(float delay)
    {
        if (!IsLightend)
        {
            StartRoutine(CoGuard(delay));
        }
    }

    public void OnArrowHit()
    {
        if (!IsLightend)
        {
            anim.PlayAnim(IsFloating ? "FallBack" : "ArrowGuard", Rest, isHandleInputState: true);
            IsFloating = false;
            archer.ShowSweat(1);
        }
    }

    public void Lightend()
    {
        IsLightend = true;
        anim.PlayAnim("Damaged", Rest);
    }

    public void Dead()
    {
        if (!isDead)
        {
            isDead = true;
            StartRoutine(CoDead());
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        anim = Get<SimpleAnimationController>()!;
    }

    private void Rest()
    {
        if (!isDead)
        {
            anim.PlayAnim(IsLightend ? "DamagedIdle" : IsFloating ? "FloatingIdle" : "Default", null);
        }
    }

    private IEnumerator CoGuard(float delay)
    {
        yield return delay;
        anim.PlayAnim(IsFloating ? "FloatingGuard" : "Guard", Rest);
    }

    private IEnumerator CoDead()
    {
        yield return 1f;
        anim.PlayAnim("Dead", null);
    }
}
