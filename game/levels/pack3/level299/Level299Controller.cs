/*
 * Runs the level from the finished line to the ending. OnFinishDrawing starts the blow that sends
 * Abel off and then hands over to the inherited CoAction. Complete plays the reunion, but only if
 * End() returns true.
 */
namespace Tamsel;

/// <summary>The Cyclops bats Abel through the cave, and the line must guide him to Charlotte.</summary>
public sealed class Level299Controller : PhysicsGameManager
{
    public SimpleAnimationController cyclopseAnim = null!;
    public PhysicsGameAbel abel = null!;
    public HitEffect hitEffect = null!;
    public PhysicsGameCharlotte charlotte = null!;

    /// <summary>Abel and Charlotte arm in arm.</summary>
    public SceneObject completeCharas = null!;

    /// <summary>Where the two walk to.</summary>
    public Transform goal = null!;

    public override void OnFinishDrawing() => StartRoutine(CoStartAction());

    public override void Complete()
    {
        if (End())
        {
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoStartAction()
    {
        level.SetInputState(false);
        // Movement starts 0.9 seconds before Abel is hit: 0.5 before the swing and 0.4 until it
        // lands.
        StartMoving();
        yield return 0.5f;
        SoundManager.Instance.StopBGM();
        cyclopseAnim.PlayAnimSimple("Attack");
        level.PlaySEInList("Attack");
        yield return 0.4f;
        hitEffect.Show(hitEffect.Transform.Position, 0, 1, 50);
        abel.Hit();
        charlotte.anim.PlayAnimSimple("Surprise");
        yield return CoAction();
    }

    private IEnumerator CoComplete()
    {
        yield return 0.2f;
        // The two single figures give way to the joint one in a single step, so that they are not
        // seen twice.
        SoundManager.Instance.PlaySE("Solved2");
        (abel.Object.Active, charlotte.Object.Active, completeCharas.Active) = (false, false, true);
        level.Announce("Solved");
        // Not waited for, so it runs while the pair walks to the goal.
        completeCharas.Get<NoiseDead>()!.Dead(1, 2.5f, isSetInactive: false);
        yield return GameController.Instance.CoMove(completeCharas.Transform, goal.Position, 3);
        yield return 1f;
        level.Complete();
    }
}
