/*
 * Chooses and plays the kraken's action for a turn, and breaks its parts when their hit points are
 * gone. DoAction starts one routine, which attacks, heals or idles and ends in TurnEnd. That sets
 * the colour that warns of a great blow and calls the controller's Next, which in turn uses
 * DeadCheck to break parts and learn whether the head has fallen. The flags for dead arms are set
 * there and limit the next choice, so a broken right arm means no more healing.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The kraken whose left arm attacks, whose right arm heals, and whose head drenches the whole deck.</summary>
public sealed class Level134Kraken : Kraken
{
    /// <summary>With no arm left to attack, it mends every scratch on its head.</summary>
    private const int IdleHealDetect = 5;

    public SceneObject healEffect = null!;
    public Sound healSound = null!;
    public SceneObject headAttackHitEffect = null!;
    public Sound headAttackStartSound = null!;
    public Sound headAttackHitSound = null!;
    public Sound destroySound = null!;
    public Level134Target RArmTarget = null!;
    public Level134Target HeadTarget = null!;
    public SceneObject RArm = null!;
    public SceneObject head = null!;
    public int armAttackDamage = 30;
    public int headAttackDamage = 40;
    public int healVal = 50;
    public int headHealVal = 100;

    /// <summary>The lost hit points from which a part is healed.</summary>
    public int headHealDetect = 80;
    public int armHealDetect = 50;

    private bool isRArmDead;
    private bool isHeadDead;

    /// <param name="targets">The fighters that it can reach.</param>
    public void DoAction(List<Level134Unit> targets)
    {
        // The first case that fits wins: great blow, healing the head, idling without a left arm,
        // healing that arm, then its attack. With both arms and the default limits, a head that
        // has lost 79 and an arm that has lost 50 lead to healing the arm; at 80 the head comes
        // first. Without the left arm, 5 lost points on the head are enough. The random target is
        // picked only in the last case, which needs a list that is not empty.
        StartRoutine(IsGreatBlowNext ? CoHeadAttack(targets)
            : !isRArmDead && HeadTarget.LostHp >= (isLArmDead ? IdleHealDetect : headHealDetect) ? CoHealHead()
            : isLArmDead ? CoDoNothing()
            : !isRArmDead && LArmTarget.LostHp >= armHealDetect ? CoHealArm()
            : CoArmAttack(targets[Util.Rand(targets.Count)]));
        // The choice above uses the old count; TurnEnd comes at least half a second later and sees
        // the new one.
        turn++;
    }

    /// <summary>Breaks the parts that have no hit points left, and tells whether the head is among them.</summary>
    public bool DeadCheck()
    {
        // Once a flag is set, Breaks is skipped, so a part dissolves and sounds just once though
        // this runs every turn.
        isLArmDead = isLArmDead || Breaks(LArmTarget, LArm);
        isRArmDead = isRArmDead || Breaks(RArmTarget, RArm);
        if (isHeadDead || !Breaks(HeadTarget, head))
        {
            return false;
        }

        isHeadDead = true;
        // The fallen head takes the remaining arms with it, silently, as its own break has already
        // sounded.
        if (!isLArmDead)
        {
            DeadEffect(LArmTarget, LArm, playSound: false);
        }

        if (!isRArmDead)
        {
            DeadEffect(RArmTarget, RArm, playSound: false);
        }

        return true;
    }

    private bool Breaks(Level134Target part, SceneObject picture)
    {
        if (part.IsDead)
        {
            DeadEffect(part, picture, playSound: true);
        }

        return part.IsDead;
    }

    private void DeadEffect(Level134Target part, SceneObject picture, bool playSound)
    {
        part.Dead();
        Dissolve(picture);
        if (playSound)
        {
            GameController.Instance.VibrationNope();
            SoundManager.Instance.PlaySE(destroySound);
        }
    }

    private IEnumerator CoArmAttack(Level134Unit target)
    {
        Act("Attack_LArm");
        yield return 0.5f;
        Hit(target, armAttackDamage);
        yield return 0.5f;
        TurnEnd();
    }

    private IEnumerator CoHeadAttack(List<Level134Unit> targets)
    {
        SoundManager.Instance.PlaySE(headAttackStartSound);
        Act("Attack_Head");
        yield return 1f;
        // The list was made by FindAll for this turn, so a change to the controller's units during
        // the blows does not disturb the loop.
        foreach (Level134Unit target in targets)
        {
            GameController.Instance.ShowParticle(headAttackHitEffect, target.Transform.Position);
            target.Damage(headAttackDamage);
        }

        SoundManager.Instance.PlaySE(headAttackHitSound);
        GameController.Instance.VibrationNope();
        yield return 0.5f;
        TurnEnd();
    }

    private IEnumerator CoHealArm() => CoHeal("Heal_Arm", LArmTarget, healVal);

    private IEnumerator CoHealHead() => CoHeal("Heal_Body", HeadTarget, headHealVal);

    private IEnumerator CoHeal(string state, Level134Target part, int val)
    {
        Act(state);
        yield return 0.5f;
        GameController.Instance.ShowParticle(healEffect, part.Transform.Position);
        part.Heal(val);
        SoundManager.Instance.PlaySE(healSound);
        yield return 0.5f;
        TurnEnd();
    }

    private IEnumerator CoDoNothing()
    {
        Act("Sulk");
        yield return 0.5f;
        TurnEnd();
    }

    private void TurnEnd()
    {
        if (IsGreatBlowNext)
        {
            ChangeMadColor(1);
        }
        else
        {
            ChangeNormalColor();
        }

        controller.Next();
    }
}
