namespace Tamsel;

/// <summary>A bat that sweeps up and down across the way of the fireball.</summary>
public sealed class Level35Bat : SceneComponent
{
    /// <summary>The two heights in the world between which it flies, and the seconds from one to the other.</summary>
    public Vector2 moveRangeY;
    public float moveTime;

    /// <summary>With -1 it flies from the second height to the first, with 1 back.</summary>
    public int moveDir = -1;
    public SimpleAnimationController anim = null!;
    public SceneObject fireParticle = null!;

    private float time;

    public bool IsMoving { get; private set; } = true;

    public BoxCollider col => field ??= Get<BoxCollider>()!;

    public void Dead()
    {
        anim.PlayAnimSimple("Dead", isHandleInputState: false);
        fireParticle.Active = true;
        IsMoving = false;
    }

    protected override void StartStep() => Place();

    protected override void FrameStep()
    {
        if (!IsMoving)
        {
            return;
        }

        time += World.FrameTime;
        Place();
        if (time >= moveTime)
        {
            time -= moveTime;
            moveDir = -moveDir;
        }
    }

    private void Place()
    {
        float share = MathF.Min(time / moveTime, 1);
        Transform.Position = Transform.Position with { Y = float.Lerp(moveRangeY.X, moveRangeY.Y, moveDir <= 0 ? 1 - share : share) };
    }
}
