namespace Tamsel;

/// <summary>Attacks when it likes, and can be hit only while it does.</summary>
public sealed class Level6Goblin : Duelist
{
    public Level6Knight knight = null!;
    public Level level = null!;
    public SceneObject shadow = null!;

    private bool canDamaged;
    private bool isUpdate;
    private float nextAttackTime;

    public void SetDamageFlag() => canDamaged = true;

    public void ResetDamageFlag() => canDamaged = false;

    /// <summary>It waits for its next attack.</summary>
    public void StartUpdate() => isUpdate = true;

    public void StopUpdate() => isUpdate = false;

    /// <summary>Its blow lands.</summary>
    public void Attack() => knight.Attacked();

    /// <summary>Who is out of breath is attacked at once.</summary>
    public void ChanceTime() => nextAttackTime = 0;

    /// <summary>The knight's blow arrives. Tells whether it lands.</summary>
    public bool Attacked()
    {
        if (!canDamaged)
        {
            PlayAnim("Avoid");
            return false;
        }

        if (Damage(1))
        {
            knight.IsLevelEnd = true;
            knight.ButtonDisable();
            level.SetInputState(false);
        }

        return true;
    }

    public void DamageEnd()
    {
        if (hp > 0)
        {
            PlayAnim("Default");
            return;
        }

        knight.DisableAttack();
        knight.PlayAnim("Win");
        GiveIn();
        PlaySound("Cheer");
    }

    public void Complete()
    {
        shadow.Active = false;
        level.Complete();
    }

    protected override void StartStep()
    {
        base.StartStep();
        DrawAttackTime();
    }

    protected override void FrameStep()
    {
        if (level.disableInput || !isUpdate)
        {
            return;
        }

        nextAttackTime -= World.FrameTime;
        if (nextAttackTime <= 0)
        {
            PlayAnim("Attack");
            DrawAttackTime();
        }
    }

    private void DrawAttackTime() => nextAttackTime = Util.RandF(1, 4);
}
