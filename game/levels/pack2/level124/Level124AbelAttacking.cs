namespace Tamsel;

/// <summary>Abel's blow at the lake monster. His clip calls <see cref="Attack"/>.</summary>
public sealed class Level124AbelAttacking : SceneComponent
{
    /// <summary>Plays "Dead". Its parent is hidden afterwards.</summary>
    public SimpleAnimationController monsterAndPrincess = null!;

    /// <summary>The beaten monster, which dissolves.</summary>
    public SceneObject monster = null!;
    public SceneObject abelAndPrincess = null!;

    public void Attack()
    {
        SoundManager.Instance.PlaySE("Swing2");
        monsterAndPrincess.PlayAnim("Dead", TakePrincess, isHandleInputState: true);
        monster.Active = true;
        monster.Get<NoiseDead>()!.Dead(1, 1, true);
    }

    private void TakePrincess()
    {
        SoundManager.Instance.PlaySE("Solved2");
        monsterAndPrincess.Object.Parent!.Active = false;
        abelAndPrincess.Active = true;
        Object.Active = false;
    }
}
