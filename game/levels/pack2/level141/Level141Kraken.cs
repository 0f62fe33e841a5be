/*
 * Plays the kraken's turns and keeps the state of its arm. DoAction starts a squeeze or an arm
 * blow, and both routines finish in TurnEnd, which hands control back through controller.Next. The
 * battle then calls DeadCheck and, if the arm still holds, MadCheck.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The kraken that squeezes Patrick twice and then swats Abel. From half of its arm's hit points on it does both harder.</summary>
public sealed class Level141Kraken : Kraken
{
    private const int MadSqueezeDamage = 15;
    private const int MadArmAttackDamage = 60;

    public Sound armAppearSound = null!;
    public Level134Unit abel = null!;
    public Level134Unit patrick = null!;
    public int squeezeDamage = 10;
    public int armAttackDamage = 40;

    private bool isMadMode;

    public void DoAction()
    {
        // The choice is made before turn goes up. TurnEnd reads IsGreatBlowNext after that, so
        // there it tells of the action to come.
        StartRoutine(IsGreatBlowNext ? CoArmAttack(abel) : CoSqueeze(patrick));
        turn++;
    }

    public void MadCheck()
    {
        // With an hpMax of 100 this happens at 50 or below, and only once. From then on a squeeze
        // takes 15 and a blow 60.
        if (!isMadMode && LArmTarget.hp <= LArmTarget.hpMax / 2)
        {
            isMadMode = true;
            ChangeMadColor(0.5f);
            (squeezeDamage, armAttackDamage) = (MadSqueezeDamage, MadArmAttackDamage);
        }
    }

    /// <summary>Breaks the arm if it has no hit points left, and tells whether it has.</summary>
    public bool DeadCheck()
    {
        // True comes back only from the call that breaks the arm; isLArmDead turns later calls
        // away.
        if (isLArmDead || !LArmTarget.IsDead)
        {
            return false;
        }

        isLArmDead = true;
        LArmTarget.Dead();
        GameController.Instance.VibrationNope();
        Dissolve(LArm);
        return true;
    }

    private IEnumerator CoSqueeze(Level134Unit target)
    {
        Act("Squeeze");
        yield return 0.6f;
        Hit(target, squeezeDamage);
        yield return 0.8f;
        TurnEnd();
    }

    private IEnumerator CoArmAttack(Level134Unit target)
    {
        Act("Attack_LArm");
        yield return 1.1f;
        // Asked when the blow lands, not when it starts. A miss does no damage, but the turn still
        // ends.
        if (controller.IsTarget(target))
        {
            Hit(target, armAttackDamage);
        }

        yield return 0.6f;
        TurnEnd();
    }

    private void TurnEnd()
    {
        if (!LArmTarget.IsDead && IsGreatBlowNext)
        {
            anim.PlayAnimSimple("Arm_Appear", isHandleInputState: false);
            SoundManager.Instance.PlaySE(armAppearSound);
        }

        controller.Next();
    }
}
