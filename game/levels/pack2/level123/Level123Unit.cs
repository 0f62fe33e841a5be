using Platform.Sounds;

namespace Tamsel;

/// <summary>The mage who climbs on blocks of his own making. He follows the finger, but only to <see cref="jumpHeight"/> above what is on the
/// physics layer "Floor".</summary>
public sealed class Level123Unit : SceneComponent
{
    /// <summary>His longest move in one physics step.</summary>
    private const float maxMoveLen = 1;
    private const float ProbeGap = 0.05f;
    private const float TurnDistance = 0.1f;
    private const float BlockAhead = 1.7f;
    private const float BlockUp = 0.8f;

    public SceneObject blockTemplate = null!;
    public float jumpHeight = 2.5f;
    public BoxCollider? restrictionArea;
    public BoxCollider doorCol = null!;

    /// <summary>All of him that the finger can aim at, hat included.</summary>
    public BoxCollider outline = null!;

    /// <summary>The glow of the spell, and its place while he casts.</summary>
    public SceneObject magicEffect = null!;
    public Transform magicEffectPos = null!;
    public Sound magicSound = null!;
    public Star star = null!;

    private readonly List<BoxCollider> blocks = [];
    private Vector3 magicEffectDefaultPos;

    /// <summary>1 while he faces right, -1 while he faces left.</summary>
    private int dir = 1;
    private SimpleAnimationController anim = null!;
    private Body rb = null!;
    private CapsuleCollider col = null!;

    /// <summary>The box of his collider, relative to his position.</summary>
    private Bounds rect;
    private Vector3 lastTouchPoint;
    private Vector3 currentTouchPoint;
    private bool isDragging;
    private Vector3 dragStartPosition;
    private bool isFinished;
    private bool hasCast;

    /// <summary>Whether he is as high as he can jump, and is held at <see cref="posY"/>.</summary>
    private bool isHitHeight;
    private float posY;

    private static Level Level => GameController.Instance.level;

    public static Vector3 touchPosition() => InputManager.Instance.WorldTouchPosition with { Z = 0 };

    public bool Covers(Vector3 point) => outline.Bounds.Contains(point with { Z = 0 });

    /// <summary>Turns him. His figure faces left.</summary>
    public void SetDir(int d)
    {
        dir = d;
        Transform.LocalAngles = new Vector3(0, d == 1 ? 180 : 0, 0);
    }

    /// <summary>Whether a floor is within a jump below him. If it is within two, <paramref name="y"/> is the top of a jump from it; otherwise
    /// his own height.</summary>
    public bool IsGround(out float y)
    {
        y = Transform.Position.Y;
        Bounds box = col.Bounds;
        float top = float.NegativeInfinity;
        foreach (float x in (ReadOnlySpan<float>)[box.Min.X + ProbeGap, box.Max.X - ProbeGap])
        {
            if (World.Ray(new Vector3(x, y + ProbeGap, 0), -Vector2.UnitY, 2 * jumpHeight, "Floor") is { } hit)
            {
                if (hit.Distance <= jumpHeight)
                {
                    return true;
                }

                top = hit.Point.Y + jumpHeight <= y ? MathF.Max(top, hit.Point.Y + jumpHeight) : top;
            }
        }

        y = float.IsFinite(top) ? top : y;
        return false;
    }

    /// <summary>The nearest position at which he is inside <see cref="restrictionArea"/>.</summary>
    public Vector3 AdjustPosition(Vector3 pos) => restrictionArea?.Bounds is { } area
        ? Vector3.Max(Vector3.Min(pos, area.Max - rect.Max), area.Min - rect.Min) with { Z = pos.Z }
        : pos;

    /// <summary>Where his next block goes. Facing a wall, he turns round: a block beyond it would be lost.</summary>
    public Vector3 BlockPlace()
    {
        Vector3 ahead = Transform.Position + (Vector3.UnitX * BlockAhead * dir);
        if (AdjustPosition(ahead).X != ahead.X)
        {
            SetDir(-dir);
        }

        return Transform.Position + new Vector3(BlockAhead * dir, BlockUp, 0);
    }

    /// <summary>Whether a block made there would vanish in another one.</summary>
    public bool IsTaken(Vector3 place) => blocks.Exists(block => block.Bounds.Contains(place));

    public SceneObject MakeBlock()
    {
        hasCast = true;
        SceneObject block = blockTemplate.Clone();
        block.Transform.Position = BlockPlace();
        block.Active = true;
        blocks.Add(block.Get<BoxCollider>()!);
        return block;
    }

    public bool ExecMagic()
    {
        StartRoutine(CoMagic());
        return true;
    }

    protected override void CreateStep()
    {
        anim = Get<SimpleAnimationController>()!;
        rb = Get<Body>()!;
        col = Get<CapsuleCollider>()!;
        SetDir(1);
        rect = Bounds.Around(col.Bounds.Center - Transform.Position, col.Bounds.Extents);
        magicEffectDefaultPos = magicEffect.Transform.LocalPosition;
    }

    protected override void FrameStep()
    {
        if (isFinished || Level.disableInput)
        {
            Hold(false);
            return;
        }

        InputManager input = InputManager.Instance;
        if (Level.IsStarMode && col.Contains(star.Transform.Position))
        {
            isFinished = true;
            star.StartAction(0, null);
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            LetGo();
        }
        else if (input.State == InputManager.TouchState.Down && Covers(touchPosition()) && IsGround(out _))
        {
            lastTouchPoint = touchPosition();
            dragStartPosition = Transform.Position;
            Hold(true);
        }

        if (isDragging)
        {
            FollowFinger();
        }
    }

    protected override void FixedStep()
    {
        if (!isDragging)
        {
            return;
        }

        Vector3 way = currentTouchPoint - lastTouchPoint;
        Vector3 goal = Transform.Position + (way.Length() > maxMoveLen ? Vector3.Normalize(way) * maxMoveLen : way);
        rb.MoveTo(AdjustPosition(isHitHeight ? goal with { Y = posY } : goal));
        lastTouchPoint = currentTouchPoint;
    }

    private void Hold(bool isHeld)
    {
        if (isDragging != isHeld)
        {
            isDragging = isHeld;
            rb.Gravity = isHeld ? 0 : 1;
            rb.Velocity = Vector2.Zero;
            rb.Wake();
        }
    }

    private void LetGo()
    {
        Hold(false);
        if (col.Bounds.Overlaps(doorCol.Bounds))
        {
            isFinished = true;
            SoundManager.Instance.PlaySE("Solved2");
            Level.CompleteAfter("AtTheDoor");
            Object.Active = false;
        }
    }

    private void FollowFinger()
    {
        isHitHeight = !IsGround(out posY);
        if (isHitHeight && !hasCast && !Level.IsShowing("TooHigh"))
        {
            Level.Announce("TooHigh");
        }

        currentTouchPoint = isHitHeight ? touchPosition() with { Y = lastTouchPoint.Y } : touchPosition();
        float way = Transform.Position.X - dragStartPosition.X;
        if (MathF.Abs(way) >= TurnDistance && MathF.Sign(way) != dir)
        {
            SetDir(-dir);
        }
    }

    private IEnumerator CoMagic()
    {
        Level.SetInputState(false);
        magicEffect.Transform.LocalPosition = magicEffectPos.LocalPosition;
        anim.PlayAnimSimple("Magic", false);
        Transform block = MakeBlock().Transform;
        block.LocalScale = Vector3.Zero;
        SoundManager.Instance.PlaySE(magicSound);
        yield return 0.5f;
        yield return GameController.Instance.CoTimeAction(1, t => block.LocalScale = new Vector3(Math.Clamp(t, 0, 1)));
        magicEffect.Transform.LocalPosition = magicEffectDefaultPos;
        anim.PlayDefault();
        Level.SetInputState(true);
    }
}
