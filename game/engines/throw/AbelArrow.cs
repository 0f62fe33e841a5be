namespace Tamsel;

/// <summary>Abel in the air, on a <c>use="FlyingAbel"</c>: he flies straight at a fixed speed, and falls in one of two ways.</summary>
public abstract class AbelArrow : SceneComponent
{
    private const float detectLen = 1;
    private const float PlainFallSpeed = 5;
    private const float FallGrowth = 1.02f;
    private const float LandingHeight = 2;

    /// <summary>Units a second.</summary>
    public float speed = 3;

    /// <summary>Abel in flight, in the plain fall and in the quick one.</summary>
    public SceneObject body = null!;
    public SimpleAnimationController fallingAnim = null!;
    public SimpleAnimationController fallingAnim2 = null!;

    /// <summary>The height of the ground on which he lands.</summary>
    protected abstract float Floor { get; }

    /// <summary>Called when he is down: the heroes stand ready again.</summary>
    public abstract void Finish();

    protected void Launch(Vector3 from)
    {
        Transform.Position = from;
        Object.Active = true;
        Show(body);
    }

    /// <summary>Flies on for one frame, head first, and returns whether he has arrived.</summary>
    protected bool FlyTowards(Vector3 end)
    {
        Vector3 way = (end - Transform.Position).Direction();
        Transform.Position += way * speed * World.FrameTime;
        Transform.LocalAngles = new Vector3(0, way.X < 0 ? 180 : 0, float.RadiansToDegrees(MathF.Atan2(way.Y, MathF.Abs(way.X))));
        return Vector3.Distance(Transform.Position, end) <= detectLen;
    }

    /// <summary>Shows one picture of him, upright, or none.</summary>
    protected void Show(SceneObject? look)
    {
        Transform.LocalAngles = Vector3.Zero;
        foreach (SceneObject each in (SceneObject[])[body, fallingAnim.Object, fallingAnim2.Object])
        {
            each.Active = each == look;
        }
    }

    /// <summary>The plain fall, which ends flat on the ground.</summary>
    protected IEnumerator CoFalling()
    {
        Show(fallingAnim.Object);
        SoundManager.Instance.PlaySE("Stupid2");
        yield return CoDrop(PlainFallSpeed);
        yield return null;
        Transform.Position = Transform.Position with { Y = Floor };
        fallingAnim.PlayAnimSimple("Hit", isHandleInputState: false);
        SoundManager.Instance.PlaySE("Hit");
        yield return 1f;
        Finish();
    }

    /// <summary>The quick fall of one who has got what he came for.</summary>
    protected IEnumerator CoFalling2(float fallSpeed)
    {
        Show(fallingAnim2.Object);
        yield return CoDrop(fallSpeed);
        Finish();
    }

    private IEnumerator CoDrop(float fallSpeed)
    {
        for (float end = Floor + LandingHeight; Transform.Position.Y > end; fallSpeed *= World.Growth(FallGrowth))
        {
            Transform.Position = Transform.Position with { Y = MathF.Max(end, Transform.Position.Y - (fallSpeed * World.FrameTime)) };
            yield return null;
        }
    }
}
