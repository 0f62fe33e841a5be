using Platform.Sounds;

namespace Tamsel;

/// <summary>A guard on the floor or the ceiling. Simon beats it, and it beats anybody else.</summary>
public sealed class Level160Gargoyle : SceneComponent
{
    /// <summary>Whether it walks on the ceiling.</summary>
    public bool IsFlip;

    public Sound deadSound = null!;

    private bool isDead;

    public void Dead()
    {
        isDead = true;
        Get<BoxCollider>()!.Enabled = false;
        Get<PatrolCharacter>()!.IsPausing = true;
        Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        Act("Rung");
    }

    /// <summary>Every step of a touch counts, since it may have begun while the hero was on the other side.</summary>
    protected override void TriggerStayStep(Collider other)
    {
        if (isDead || FlipGameUnit.On(IsFlip, other) is not Level160Player hero)
        {
            return;
        }

        if (hero.IsSimon)
        {
            hero.Attack(Transform);
            Dead();
        }
        else
        {
            Act("Attack");
            hero.Dead();
        }
    }

    private void Act(string state)
    {
        Object.GetBelow<ClipPlayer>()!.Play(state);
        SoundManager.Instance.PlaySE(deadSound);
    }
}
