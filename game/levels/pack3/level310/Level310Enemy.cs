namespace Tamsel;

/// <summary>The giant spider. The level needs the sounds "MonsterAttack" and "Monster", and may answer the state "Beaten".</summary>
public sealed class Level310Enemy : SceneComponent
{
    /// <summary>Its body.</summary>
    public BoxCollider col = null!;
    public SimpleAnimationController anim = null!;
    public NoiseDead dead = null!;

    /// <summary>Whether its end wins the level.</summary>
    public bool IsDeadAndComplete;

    private bool isBeaten;

    private static Level level => GameController.Instance.level;

    public void Attack()
    {
        if (!isBeaten)
        {
            level.PlaySEInList("MonsterAttack");
            anim.PlayAnim("Attack", anim.PlayDefault);
        }
    }

    /// <summary>Strikes a hero who has come too near, and throws him home.</summary>
    public IEnumerator CoThrowBack(Unit hero, SimpleAnimationController heroAnim, Vector3 home, SceneObject sweat)
    {
        level.SetInputState(false);
        Attack();
        sweat.Active = true;
        level.PlaySEInList("Lose");
        yield return GameController.Instance.CoMove(hero.Transform, home, 0.25f);
        heroAnim.PlayDefault();
        level.SetInputState(true);
        yield return 1f;
        sweat.Active = false;
    }

    public void Dead()
    {
        if (!isBeaten)
        {
            isBeaten = true;
            StartRoutine(CoDead());
        }
    }

    private IEnumerator CoDead()
    {
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
        level.PlaySEInList("Monster");
        anim.PlayAnim("Dead", null);
        level.Announce("Beaten");
        yield return 0.3f;
        dead.Dead(1, 0, isSetInactive: false);
        if (IsDeadAndComplete)
        {
            yield return 1f;
            level.Complete();
        }
    }
}
