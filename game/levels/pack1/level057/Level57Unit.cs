namespace Tamsel;

/// <summary>A hero or a skeleton who walks to the right while the tree lies over the gorge, and falls with it.</summary>
public sealed class Level57Unit : SceneComponent
{
    public const int Before = -1;
    public const int OnBridge = 0;
    public const int Across = 1;

    /// <summary>How far beyond the edge of the screen a walk and a fall end, in units.</summary>
    private const float WalkMargin = 2;
    private const float FallMargin = 5;

    public Level57Controller controller = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>In units a second.</summary>
    public float walkSpeed = 6;
    public float fallSpeed = 9.8f;

    public bool IsWalking { get; private set; }

    public bool IsFalling { get; private set; }

    public int Pos { get; private set; } = Before;

    /// <summary>Whether he has fallen out of the picture.</summary>
    public bool IsFinished { get; private set; }

    public void StartMove(float delay) => StartRoutine(CoMove(delay));

    public void Attack()
    {
        if (!IsFalling)
        {
            anim.PlayAnimSimple("Attack");
        }
    }

    public void Fall()
    {
        if (Pos == OnBridge)
        {
            IsFalling = true;
            anim.PlayAnimSimple("Fall");
        }
    }

    protected override void FrameStep()
    {
        if (IsFalling && !IsFinished)
        {
            Transform.Position -= Vector3.UnitY * fallSpeed * World.FrameTime;
            IsFinished = !IsInScreen(0, FallMargin);
        }
    }

    private bool IsInScreen(float x, float y) => GameController.Instance.level.IsInScreen(Transform.Position + new Vector3(x, y, 0));

    private IEnumerator CoMove(float delay)
    {
        IsWalking = true;
        yield return delay;

        if (controller.State == Level57Controller.Lying)
        {
            anim.PlayAnim("Walk", null);
        }

        while (controller is { State: Level57Controller.Lying, IsFinished: false } && (Pos != Across || IsInScreen(-WalkMargin, 0)))
        {
            Step();
            yield return null;
        }

        if (controller.State == Level57Controller.Fallen && !IsFalling)
        {
            anim.PlayDefault();
        }

        IsWalking = false;
    }

    private void Step()
    {
        Transform.Position += Vector3.UnitX * walkSpeed * World.FrameTime;
        Pos = (Pos, controller.GapCol.Bounds.Contains(Transform.Position)) switch
        {
            (Before, true) => OnBridge,
            (OnBridge, false) => Across,
            _ => Pos,
        };
    }
}
