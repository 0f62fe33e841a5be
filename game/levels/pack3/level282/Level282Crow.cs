/*
 * An arrow that enters the trigger starts one swoop: input goes off, the crow flies to Patrick, he
 * is hurt, and the crow is put back on its perch. The controller then decides whether input
 * returns.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A crow that takes no harm from an arrow, only offence: it swoops at Patrick.</summary>
public sealed class Level282Crow : SceneComponent
{
    public Crow crow = null!;
    public SceneObject patrick = null!;
    public HitEffect hitEffectTemplate = null!;
    public Level282Controller controller = null!;

    private static readonly Vector3 SwoopOffset = new(-0.5f, -0.5f, 0);
    /// <summary>
    /// Added to the swoop's end point, so the effect shows 3.2 above Patrick's position (-0.5 +
    /// 3.7).
    /// </summary>
    private static readonly Vector3 HitOffset = new(0, 3.7f, 0);

    public bool isAttacking { get; private set; }

    protected override void TriggerEnterStep(Collider other)
    {
        // Arrows that arrive during a swoop are ignored, so perch is never read in mid-flight.
        if (other.Object.Tag == "Arrow" && !isAttacking && !controller.IsBroken)
        {
            isAttacking = true;
            StartRoutine(CoAttack());
        }
    }

    private IEnumerator CoAttack()
    {
        GameController game = GameController.Instance;
        (Vector3 perch, Vector3 target) = (crow.Transform.Position, patrick.Transform.Position + SwoopOffset);
        game.level.SetInputState(false);
        crow.Attack();
        game.level.PlaySEInList("Bird");
        yield return 0.1f;
        game.level.PlaySEInList("BirdVoice");
        yield return game.CoMove(crow.Transform, target, 0.5f);
        hitEffectTemplate.Object.Clone(crow.Object.Parent).Get<HitEffect>()!.Show(target + HitOffset, 0.5f, 0.5f, 10);
        controller.patrickAnim.PlayAnim("Damaged", null);
        game.SoundAndVibration("Arrow", Vibration.Mode.Peek);
        yield return 0.5f;
        controller.patrickAnim.PlayDefault();
        crow.Transform.Position = perch;
        crow.SetIdle();
        isAttacking = false;
        // Going through the controller keeps input off if the cliff broke during the swoop.
        controller.EndInterlude();
    }
}
