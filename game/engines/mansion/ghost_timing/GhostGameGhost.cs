namespace Tamsel;

/// <summary>A ghost who floats along his path towards the King. He may have the state "Leave", with which he sets out.</summary>
public class GhostGameGhost : SceneComponent
{
    /// <summary>Whether it takes the upward swing to hit him.</summary>
    public bool IsUp;

    /// <summary>From left to right.</summary>
    public List<GhostGameMovePoint> movePoints = [];

    /// <summary>Towards each point, in units a second. The last one holds for the rest.</summary>
    public List<float> moveSpeeds = [];
    public NoiseDead dead = null!;

    /// <summary>Above 0, the next ghost starts so many seconds after this one. Otherwise he waits until this one is hit.</summary>
    public float nextTime = -1;

    private int moveIndex;
    private GhostGameMovePoint? target;
    private float speed;
    private float totalRot;
    private Vector3 rotationStartPoint;

    public enum State
    {
        Wait,
        Move,
        Win,
        Dead,
        Finish,
        RotationMove,
    }

    public GhostGameController controller { get; set; } = null!;

    public State state { get; private set; }

    /// <summary>Whether he is on his way through the King's reach.</summary>
    public bool IsInReach => state == State.Move && controller.attackZone.Bounds.Contains(Transform.Position);

    public void StartMove()
    {
        SetTarget();
        Transform.Position = movePoints[0].Transform.Position;
        Get<ClipPlayer>()?.PlayIfAny("Leave");
    }

    public void SetTarget()
    {
        state = State.Move;
        target?.Fade(dead);
        if (target?.type == GhostGameMovePoint.Type.Rotation)
        {
            (state, totalRot, rotationStartPoint) = (State.RotationMove, 0, Transform.Position);
        }

        target = movePoints[moveIndex];
        speed = moveIndex < moveSpeeds.Count ? moveSpeeds[moveIndex] : speed;
    }

    public virtual void SetDead()
    {
        GameController.Instance.level.PlaySEInList("Attack");
        dead.Dead(1, 0, false);
        state = State.Dead;
    }

    protected override void FrameStep()
    {
        if (state == State.RotationMove)
        {
            Circle(movePoints[moveIndex - 1]);
        }
        else if (state == State.Move && !controller.IsFinished)
        {
            Fly();
        }
    }

    private void Fly()
    {
        if (Transform.Position.X >= controller.gameOverPoint.Position.X)
        {
            state = State.Win;
            controller.Failed();
            return;
        }

        if (Transform.Position.X >= target!.Transform.Position.X && moveIndex < movePoints.Count - 1)
        {
            moveIndex++;
            SetTarget();
        }

        Transform.Position = Transform.Position.Towards(target.Transform.Position, speed * World.FrameTime);
        if (IsInReach && controller.king.state == (IsUp ? GhostGameKing.State.AttackUp : GhostGameKing.State.AttackDown))
        {
            SetDead();
        }
    }

    private void Circle(GhostGameMovePoint point)
    {
        totalRot += point.DegreesInThisFrame;
        if (totalRot >= 360)
        {
            (Transform.Position, state) = (rotationStartPoint, State.Move);
        }
        else
        {
            point.Circle(Transform);
        }
    }
}
