/*
 * Each release ends in one of three ways: over the enemy a coroutine plays the failed attack, over
 * a dream cloud he bounces, and elsewhere only a sound plays. The attack leaves IsDown set, and
 * the next StartDrag clears it and gets him up.
 */
namespace Tamsel;

/// <summary>Abel without courage. His attack knocks only himself down, and he lies there until he is picked up.</summary>
public sealed class Level292Abel : DragAndDropOrderUnit
{
    public BoxCollider enemyCol = null!;
    public Transform attackPos = null!;
    public SimpleAnimationController anim = null!;
    public Level292Controller controller = null!;

    public bool IsDown { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (IsDown)
        {
            IsDown = false;
            anim.PlayDefault();
            level.PlaySEInList("Wakeup");
        }
    }

    public override void EndDrag()
    {
        bool isAtEnemy = !level.IsPausing && IsIntersects(enemyCol);
        // The enemy comes first: the clouds are asked only when he is not touching it, and a pause
        // rules out both.
        Level292Cloud? dream = level.IsPausing || isAtEnemy ? null : controller.DreamAt(this);
        EndDragNoSound();
        if (isAtEnemy)
        {
            StartRoutine(CoAttack());
        }
        else if (dream is not null)
        {
            dream.PlayAnim("Bounce");
            PlaySound("Bound");
            level.Announce("StillAwake");
        }
        else
        {
            PlaySound("Reset");
        }
    }

    private IEnumerator CoAttack()
    {
        level.SetInputState(false);
        Transform.Position = attackPos.Position;
        anim.PlayAnimSimple("Attack", isHandleInputState: false);
        yield return 0.5f;
        level.PlaySEInList("Attack");
        level.Announce("Unharmed");
        yield return 0.5f;
        level.PlaySEInList("Down");
        anim.PlayAnimSimple("Down", isHandleInputState: false);
        IsDown = true;
        // Input returns only after IsDown is set, so a drag begun after the attack finds it and
        // wakes him.
        level.SetInputState(true);
    }
}
