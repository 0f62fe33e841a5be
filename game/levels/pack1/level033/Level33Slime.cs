namespace Tamsel;

/// <summary>A slime that hops from waypoint to waypoint, round and round, and rests at each.</summary>
public sealed class Level33Slime : SceneComponent
{
    public Color myColor;

    /// <summary>The part of the figure that takes the colour.</summary>
    public SpriteRenderer tint = null!;
    public List<Transform> moveTargets = [];

    /// <summary>The seconds of each rest and of each leg.</summary>
    public float waitTime;
    public float moveTime;
    public bool isWaitFirst;
    public SimpleAnimationController anim = null!;
    public SceneObject shadow = null!;

    private float time;
    private bool isWaiting;
    private int targetIndex;
    private Vector3 startPos;
    private Vector3 targetPos;

    public bool IsDead { get; private set; }

    public bool IsStopMoving { get; private set; }

    public void Dead()
    {
        IsDead = true;
        anim.PlayAnimSimple("Dead", isHandleInputState: false);
        shadow.Active = false;
    }

    public void StopMove()
    {
        IsStopMoving = true;
        StartWait();
    }

    protected override void CreateStep() => tint.Color = myColor;

    protected override void StartStep()
    {
        if (isWaitFirst)
        {
            StartWait();
        }
        else
        {
            StartMove();
        }
    }

    /// <summary>The time left over from a leg or a rest counts for the next, so that the slimes keep their rhythm.</summary>
    protected override void FrameStep()
    {
        if (IsDead || IsStopMoving)
        {
            return;
        }

        time += World.FrameTime;
        if (!isWaiting)
        {
            Move();
        }
        else if (time >= waitTime)
        {
            time -= waitTime;
            StartMove();
        }
    }

    private void Move()
    {
        Transform.Position = Vector3.Lerp(startPos, targetPos, MathF.Min(time / moveTime, 1));
        if (time >= moveTime)
        {
            time -= moveTime;
            targetIndex = (targetIndex + 1) % moveTargets.Count;
            StartWait();
        }
    }

    private void StartWait()
    {
        isWaiting = true;
        anim.PlayDefault();
    }

    private void StartMove()
    {
        isWaiting = false;
        (startPos, targetPos) = (Transform.Position, moveTargets[targetIndex].Position);
        anim.PlayAnimSimple("Move", isHandleInputState: false);
    }
}
