using Quorvik.Module;

namespace Tamsel;

/// <summary>An item that fights: it can only lower the runner's power, and is beaten if he survives that.</summary>
public class MathGameEnemy : MathGameItem
{
    /// <summary>Plays its state "Dead" before the enemy is taken away.</summary>
    public SimpleAnimationController? anim;

    /// <summary>Shows the kind and number that the scene has given to an enemy who belongs to no wave.</summary>
    public void ShowOwnNumber() => Init(new MathGameNode { type = type, val = val, isEnemy = true });

    public override void GetItem(MathGamePlayer player, MathGameController controller)
    {
        int power = IsLoss ? AppliedTo(player.Power) : player.Power;
        GameController.Instance.SoundAndVibration(controller.battleSound, Vibration.Mode.Nope);
        GameController.Instance.level.Announce("Battle");
        bool isStruck = player.Attacked();
        if (!player.SetPower(power) && !isStruck)
        {
            return;
        }

        if (anim is not null)
        {
            anim.PlayAnim("Dead", Dead);
        }
        else
        {
            Dead();
        }
    }
}
