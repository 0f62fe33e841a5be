/*
 * Moves the demon as a state machine that FrameStep advances. In Move he charges to the right from
 * point to point, and a point may make him wait or circle before he flies on. A blow found in
 * Charge calls SetDead, which picks the next path and sends him left in Back, or ends the fight on
 * the last path. NextStep chooses the path and must come before SetTarget, which aims at the point
 * under moveIndex.
 */
namespace Tamsel;

/// <summary>Charlotte's nightmare. He comes at her along one path after the other; each blow throws him back to the start of the next.</summary>
public sealed class MiniDemon : SceneComponent
{
    public Level260Princess princess = null!;

    /// <summary>One for each blow that he takes.</summary>
    public List<GhostMovePointSet> movePointSets = [];
    public Level260Controller controller = null!;
    public NoiseDead dead = null!;
    public Transform weaponPoint = null!;

    private GhostMovePointSet currentPointSet = null!;
    private int step;
    private int moveIndex;
    private GhostGameMovePoint? target;
    private float speed;
    private float totalRot;
    private float targetRot;
    private float waitTime;

    public enum State
    {
        Wait,
        Move,
        Win,
        Dead,
        Finish,
        RotationMove,
        Back,
    }

    public State state { get; private set; }

    public Vector3 rotationStartPoint { get; private set; }

    /// <summary>Whether a blow that lands now would find him.</summary>
    public bool IsInReach => state == State.Move && princess.attackZone.Bounds.Contains(Transform.Position);

    private bool HasNextPoint => moveIndex < currentPointSet.movePoints.Count - 1;

    public void NextStep(int step) => (this.step, currentPointSet, moveIndex) = (step, movePointSets[step], 0);

    public void SetTarget()
    {
        state = State.Move;
        // Here target is still the point he has just reached, so its fade, wait and rotation are
        // applied before the next one replaces it.
        if (target is not null)
        {
            target.Fade(dead);
            waitTime = target.waitTime;
            if (target.type == GhostGameMovePoint.Type.Rotation)
            {
                (state, totalRot, targetRot, rotationStartPoint) = (State.RotationMove, 0, target.rotationRot, Transform.Position);
            }
        }

        target = currentPointSet.movePoints[moveIndex];
        // A short list keeps its last speed: with two speeds and four points, those at index 2 and
        // 3 are approached at the speed of index 1.
        speed = moveIndex < currentPointSet.moveSpeeds.Count ? currentPointSet.moveSpeeds[moveIndex] : speed;
    }

    /// <summary>
    /// Puts him on the point at once instead of flying there, and overrules a rotation that
    /// SetTarget may have started.
    /// </summary>
    public void StartMove()
    {
        SetTarget();
        (Transform.Position, state) = (target!.Transform.Position, State.Move);
    }

    public void SetDead()
    {
        controller.ShowHit(step);
        if (step == movePointSets.Count - 1)
        {
            controller.Complete();
            dead.Dead(1, 0, false);
            state = State.Dead;
            return;
        }

        SoundManager.Instance.PlaySE("Avoid");
        target = null; // he never got there, so it must not make him vanish or wait
        dead.ResetAll();
        NextStep(step + 1);
        SetTarget();
        // Has to follow SetTarget, which sets Move. Blows are not tested in Back, so the same
        // swing cannot hit him again while he retreats.
        state = State.Back;
    }

    protected override void StartStep()
    {
        NextStep(0);
        SetTarget();
    }

    protected override void FrameStep()
    {
        switch (state)
        {
            // Charge does not run during the wait, so he can neither win nor be hit.
            case State.Move when waitTime > 0:
                waitTime -= World.FrameTime;
                break;
            case State.Move:
                Charge();
                break;
            case State.RotationMove:
                UpdateRotation();
                break;
            case State.Back:
                Retreat();
                break;
        }
    }

    private void Charge()
    {
        // Tested before the blow, so a weapon that has reached the limit wins even if she strikes
        // in that frame.
        if (weaponPoint.Position.X >= princess.gameOverPoint.Position.X)
        {
            state = State.Win;
            controller.Failed();
            return;
        }

        if (Transform.Position.X >= target!.Transform.Position.X && HasNextPoint)
        {
            moveIndex++;
            SetTarget();
        }

        Fly();
        if (IsInReach && princess.state == Level260Princess.State.Attack)
        {
            SetDead();
        }
    }

    private void Retreat()
    {
        Fly();
        // A path that he is thrown back to needs a second point, or he would stay in Back.
        if (Transform.Position.X <= target!.Transform.Position.X && HasNextPoint)
        {
            moveIndex++;
            SetTarget();
            GameController.Instance.level.PlaySEInList("Laugh");
        }
    }

    private void Fly() => Transform.Position = Transform.Position.Towards(target!.Transform.Position, speed * World.FrameTime);

    private void UpdateRotation()
    {
        // SetTarget already aims at the next point, so the one to circle lies one index before it.
        // At 3 degrees a frame and a target of 360 he circles for 119 frames, and the 120th
        // returns him to Move.
        GhostGameMovePoint point = currentPointSet.movePoints[moveIndex - 1];
        totalRot += point.DegreesInThisFrame;
        if (totalRot >= targetRot)
        {
            state = State.Move;
        }
        else
        {
            point.Circle(Transform);
        }
    }
}
