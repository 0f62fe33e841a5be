using Quorvik.Module;
using Quorvik.UI;

namespace Tamsel;

/// <summary>The crow captain at the end of a number run. He strikes once: the larger number takes the other, and equal numbers count for him.
/// The scene's state "Won" has five seconds, from that blow to the banner.</summary>
public class Level267CrowBoss : MathGameBoss
{
    public AnimationNumber animNum = null!;
    public int val;

    /// <summary>Where the runner leaves.</summary>
    public Transform goalTarget = null!;
    public NoiseDead dead = null!;

    /// <summary>They play "Dead" when he is beaten.</summary>
    public List<SimpleAnimationController> anims = [];

    private static Level Level => GameController.Instance.level;

    public override void Appear()
    {
        base.Appear();
        Object.Active = true;
        animNum.SetNumber(val, anim: false);
        StartRoutine(CoUpdate());
    }

    /// <summary>He is in plain view all along, so that the player knows how much power he will need.</summary>
    protected override void StartStep() => animNum.SetNumber(val, anim: false);

    /// <summary>Called when the winner sets off.</summary>
    protected virtual void OnLeave()
    {
    }

    private IEnumerator CoUpdate()
    {
        Level.PlaySEInList("Bird");
        yield return CoEnter();
        player.ShowSweat();
        Level.PlaySEInList("Boss");
        yield return 1f;
        yield return player.CoChargedBy(Transform, 0.3f);
        if (player.Power <= val)
        {
            GameController.Instance.SoundAndVibration(controller.powerDownSound!, Vibration.Mode.Nope);
            animNum.SetNumber(val + player.Power, anim: true);
            player.SetPower(0);
            yield break;
        }

        GameController.Instance.SoundAndVibration(controller.battleSound, Vibration.Mode.Nope);
        GameController.Instance.VibrationNope();
        player.SetPower(player.Power + val);
        animNum.SetNumber(0, anim: true);
        anims.ForEach(part => part.PlayAnimSimple("Dead", isHandleInputState: false));
        dead.Dead(2, 0, isSetInactive: false);
        Level.Announce("Won");
        yield return 2f;

        animNum.Object.Active = false;
        Level.PlaySEInList("Bird");
        Level.PlaySEInList("BirdVoice");
        OnLeave();
        yield return player.CoLeave(goalTarget, 3);
        Level.Complete();
    }
}
