/*
 * The guard alternates between two phases, walking and resting, that share one timer. FrameStep
 * advances the timer through Patrol, which calls Next when the phase is over, and then tests the
 * field of view at the new position. Catching the knight locks the input, and the end of the
 * attack animation reloads the level.
 */
namespace Tamsel;

/// <summary>The guard. He walks from waypoint to waypoint, rests at each, and catches the knight in his field of view. He stands still while the
/// input is locked.</summary>
public sealed class Level55Skelton : SceneComponent
{
    private const int AttackOrder = 2;

    public List<Transform> targets = [];

    /// <summary>Seconds for one walk, and for one rest.</summary>
    public float moveTime = 8;
    public float waitTime = 3;
    public SimpleAnimationController anim = null!;
    public BoxCollider eyesight = null!;
    public BoxCollider knightCol = null!;

    /// <summary>
    /// Starts as true because Next flips it, so the guard begins with a walk.
    /// </summary>
    private bool isWaiting = true;
    private float time;
    private int currentTargetIndex;
    private Vector3 startPoint;
    private Vector3 targetPoint;

    private static Level Level => GameController.Instance.level;

    protected override void StartStep() => Next();

    protected override void FrameStep()
    {
        // The timer stands still here too, so a walk goes on from the same point afterwards. After
        // a catch, the lock made below keeps the attack from starting again each frame.
        if (Level.disableInput || Level.IsFinished)
        {
            return;
        }

        Patrol();
        if (eyesight.Bounds.Overlaps(knightCol.Bounds))
        {
            Level.SetInputState(false);
            anim.PlayAnim("Attack", OnAttackAnim);
            GameController.Instance.SortSprites(anim.Object, SortingLayer.Overlay, AttackOrder);
            Level.PlaySound("Monster1");
            Level.Announce("Caught");
        }
    }

    private static void OnAttackAnim() => Level.FailAndReloadLevel();

    private void Patrol()
    {
        time += World.FrameTime;
        if (!isWaiting)
        {
            // A walk takes moveTime whatever its length, so distant waypoints mean a faster guard.
            // With 8 seconds, time 2 puts him a quarter of the way; the cap at 1 stops him exactly
            // on the waypoint.
            Transform.Position = Vector3.Lerp(startPoint, targetPoint, float.Min(time / moveTime, 1));
        }

        if (time >= (isWaiting ? waitTime : moveTime))
        {
            Next();
        }
    }

    private void Next()
    {
        time = 0;
        isWaiting = !isWaiting;
        if (!isWaiting)
        {
            // Needs at least one target, since a count of zero would make the remainder throw. The
            // index is raised before use: three targets are visited as 1, 2, 0, 1.
            currentTargetIndex = (currentTargetIndex + 1) % targets.Count;
            (startPoint, targetPoint) = (Transform.Position, targets[currentTargetIndex].Position);
            float dir = targetPoint.X >= startPoint.X ? 1 : -1;
            Transform.LocalAngles = new Vector3(0, dir > 0 ? 0 : 180, 0);
        }

        anim.PlayAnim(isWaiting ? "Default" : "Walk", null);
    }
}
