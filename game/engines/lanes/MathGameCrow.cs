using Platform.Resources;
using Quorvik.Module;
using Quorvik.UI;

namespace Tamsel;

/// <summary>A flock of crows in a lane. The larger number wins and takes the other; equal numbers count for the crows, and a flock of 0 is not
/// there at all. Its object needs an <see cref="AnimationNumber"/>. The template LaneFlock has it wired.</summary>
public sealed class MathGameCrow : MathGameEnemy
{
    private const float FlightTime = 0.5f;
    private static readonly Vector3 Flight = new(2, 2, 0);

    /// <summary>One for each crow, with the state "Dead".</summary>
    public List<SimpleAnimationController> anims = [];
    public SceneObject body = null!;

    /// <summary>What the number stands on. It has the other picture while the flock would win.</summary>
    public SpriteRenderer? sign;
    public Sprite? dangerSign;

    private Sprite? safeSign;
    private MathGamePlayer? runner;

    public override bool IsSeen => val != 0;

    public override void Init(MathGameNode node)
    {
        base.Init(node);
        body.Active = IsSeen;
    }

    public override void GetItem(MathGamePlayer player, MathGameController controller)
    {
        if (val == 0)
        {
            IsDead = true;
            return;
        }

        AnimationNumber number = Get<AnimationNumber>()!;
        number.SetNumber(val, anim: false);
        bool isBeaten = player.Power > val;
        if ((isBeaten ? controller.battleSound : controller.powerDownSound) is { } sound)
        {
            GameController.Instance.SoundAndVibration(sound, Vibration.Mode.Nope);
        }

        number.SetNumber(isBeaten ? 0 : player.Power + val, anim: true);
        if (isBeaten)
        {
            player.ShowSweat();
            GameController.Instance.level.Announce("Battle");
            StartRoutine(CoDead());
        }

        player.SetPower(isBeaten ? player.Power + val : 0);
    }

    protected override void StartStep() =>
        (safeSign, runner) = (sign?.Sprite, GameController.Instance.level.Object.GetBelow<MathGamePlayer>());

    protected override void FrameStep() => sign?.Sprite = val >= runner!.Power ? dangerSign : safeSign;

    private IEnumerator CoDead()
    {
        GameController.Instance.level.PlaySEInList("Crow");
        anims.ForEach(crow => crow.PlayAnimSimple("Dead", isHandleInputState: false));
        Vector3 from = Transform.Position;
        yield return GameController.Instance.CoTimeAction(FlightTime, t => Transform.Position = from + (Flight * MathF.Min(t, 1)));
        IsDead = true;
    }
}
