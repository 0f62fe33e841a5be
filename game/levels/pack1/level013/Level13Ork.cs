namespace Tamsel;

/// <summary>Swings its club when it likes. Whoever is not hit by it sees it stagger, and only then it can be hit.</summary>
public sealed class Level13Ork : Duelist
{
    public Level13Knight knight = null!;
    public SimpleAnimationController princessAnim = null!;
    public SceneObject shadow = null!;

    private List<SpriteRenderer> pictures = null!;
    private bool canDamaged;
    private bool isUpdate;
    private float nextAttackTime;
    private bool isAttackSuccess;

    /// <summary>It stands behind the knight and can be hit.</summary>
    public void SetDamageFlag() => SetDamageFlag(true, order: 0);

    /// <summary>It stands in front of the knight and parries everything.</summary>
    public void ResetDamageFlag() => SetDamageFlag(false, order: 2);

    /// <summary>It waits for its next attack.</summary>
    public void StartUpdate() => isUpdate = true;

    public void StopUpdate() => isUpdate = false;

    public void PlayDefaultAnim()
    {
        PlayAnim("Default");
        ResetDamageFlag();
        StartUpdate();
    }

    /// <summary>Its blow lands, or not.</summary>
    public void Attack()
    {
        isAttackSuccess = knight.Attacked();
        if (isAttackSuccess)
        {
            PlaySound("Hit");
        }
    }

    public void AttackEnd()
    {
        if (isAttackSuccess)
        {
            PlayDefaultAnim();
            return;
        }

        PlayAnim("Stagger");
        PlaySound("Stupid");
        SetDamageFlag();
    }

    /// <summary>The knight's blow arrives. Tells whether it lands.</summary>
    public bool Attacked()
    {
        bool isOpen = canDamaged;
        StopUpdate();
        ResetDamageFlag();
        if (isOpen)
        {
            knight.IsLevelEnd = Damage(1);
            return true;
        }

        PlaySound("Denied");
        PlayAnim("Guard");
        GameController.Instance.VibrationPop();
        return false;
    }

    public void DamageEnd()
    {
        if (hp > 0)
        {
            PlayDefaultAnim();
            return;
        }

        knight.PlayAnim("Win");
        GiveIn();
        PlaySound("Cheer");
        princessAnim.PlayAnimSimple("Joy", isHandleInputState: false);
    }

    public void Complete()
    {
        shadow.Active = false;
        GameController.Instance.level.Complete();
    }

    public void PlayWinAnim()
    {
        PlayAnim("Win");
        PlaySound("Monster2");
        StopUpdate();
    }

    protected override void CreateStep() => pictures = Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);

    protected override void StartStep()
    {
        base.StartStep();
        DrawAttackTime();
        PlayDefaultAnim();
    }

    protected override void FrameStep()
    {
        if (!isUpdate)
        {
            return;
        }

        nextAttackTime -= World.FrameTime;
        if (nextAttackTime <= 0)
        {
            isAttackSuccess = false;
            StopUpdate();
            PlayAnim("Attack");
            DrawAttackTime();
        }
    }

    private void DrawAttackTime() => nextAttackTime = Util.RandF(1, 4);

    private void SetDamageFlag(bool isOpen, int order)
    {
        canDamaged = isOpen;
        pictures.ForEach(picture => picture.Order = order);
    }
}
