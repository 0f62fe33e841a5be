using Quorvik.Module;

namespace Tamsel;

/// <summary>A fish that swims to and fro in its own depth, and bites a <see cref="FishingHook"/> that carries the next smaller size. The object's
/// place is its mouth; <see cref="body"/> holds a picture that looks left. The templates Minnow, Perch and Grouper are sizes 1 to 3.</summary>
public sealed class Fish : SceneComponent
{
    /// <summary>Without a hook it only swims.</summary>
    public FishingHook? hook;

    /// <summary>Size 1 takes the bare hook, and every other size the one below it.</summary>
    public int fishSize;

    /// <summary>How much it slows the hook while it hangs there.</summary>
    public float weight;

    public Transform body = null!;

    /// <summary>The shortest and longest way of one leg of its swim.</summary>
    public Vector2 moveRangeX = new(1, 5);

    /// <summary>How far one leg rises or sinks at most.</summary>
    public float moveRangeY = 0.2f;

    /// <summary>The shortest and longest time of one leg.</summary>
    public Vector2 moveTimeRange = new(0.5f, 2);

    /// <summary>From how far it notices the hook, and how far it backs off after a nibble.</summary>
    public float biteDistance = 2;

    /// <summary>Where the next bigger fish bites it.</summary>
    public Transform biteTarget = null!;

    /// <summary>The chance in percent that it bites rather than nibbles. Each nibble adds 10.</summary>
    public int bitPer;

    /// <summary>How far above and below its start it swims and bites.</summary>
    public float maxRangeY = 5;

    /// <summary>Whether it carries a <see cref="FishStar"/>.</summary>
    public bool HasStar;

    private const float Quickness = 10;
    private const float Reach = 0.1f;
    private const int CaughtOrder = 12;

    private Vector2 screenSize;
    private Vector2 swimRangeY;
    private Vector3 moveStartPos;
    private Vector3 moveTarget;
    private Quaternion targetRotation;
    private float moveTime;
    private float t;
    private bool isInit;
    private bool isDirRight;

    public enum State
    {
        Nom,
        Bite,
        Caught,
    }

    public State state { get; private set; }

    private bool IsTempted => hook is not null && hook.CurrentSize() == fishSize - 1 && hook.EnableBite();

    public void SetBitePer(int p) => bitPer = p;

    protected override void FrameStep()
    {
        if (!isInit)
        {
            Init();
        }

        switch (state)
        {
            case State.Nom:
                Swim();
                break;
            case State.Bite when !IsInDepth(moveTarget = hook!.bitePosition()):
                GiveUp();
                return;
            case State.Bite:
                CloseIn(hook!);
                break;
            default:
                Wriggle(hook!);
                break;
        }

        UpdateRotation();
    }

    private static Quaternion Heading(float x, float y) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(y, x));

    private void Init()
    {
        Vector3 screen = GameController.Instance.ScreenBounds().Max;
        screenSize = new Vector2(screen.X * 0.9f, screen.Y);
        swimRangeY = new Vector2(Transform.Position.Y - maxRangeY, Transform.Position.Y + maxRangeY);
        isInit = isDirRight = true;
        SetMoveTarget();
    }

    private bool IsInDepth(Vector3 point) => swimRangeY.X <= point.Y && point.Y < swimRangeY.Y;

    private void Swim()
    {
        t += World.FrameTime;
        Transform.Position = Vector3.Lerp(moveStartPos, moveTarget, Math.Clamp(t / moveTime, 0, 1));
        if (t >= moveTime)
        {
            SetMoveTarget();
        }

        if (IsTempted && hook!.bitePosition() is var bait && IsInDepth(bait) && Vector3.Distance(Transform.Position, bait) <= biteDistance)
        {
            Nudge();
            state = State.Bite;
        }
    }

    /// <summary>The hook has left its depth. It swims on from where it is.</summary>
    private void GiveUp()
    {
        moveTarget = Transform.Position;
        (state, t) = (State.Nom, moveTime);
    }

    private void CloseIn(FishingHook hook)
    {
        Vector3 way = moveTarget - Transform.Position;
        targetRotation = Heading(way.X, way.Y);
        Transform.Position += way * MathF.Min(World.FrameTime * Quickness, 1);
        if (Vector3.Distance(Transform.Position, hook.bitePosition()) > Reach)
        {
            return;
        }

        if (Util.Rand(100) < bitPer && IsTempted)
        {
            Bite(hook);
        }
        else
        {
            Nibble(hook);
        }
    }

    private void Bite(FishingHook hook)
    {
        hook.CatchFish(this);
        SetCaughtTarget();
        SoundManager.Instance.PlaySE("Bite");
        GameController.Instance.VibrationNope();
        state = State.Caught;
        Object.GetBelow<SpriteRenderer>()?.Order = CaughtOrder;
    }

    private void Nibble(FishingHook hook)
    {
        bitPer += bitPer > 90 ? -90 : 10;
        hook.Peek(this);
        Nudge();
        Vector3 away = Transform.Position - moveTarget;
        if (away.Length() < 0.01f)
        {
            away = new Vector3(Util.RandF(-0.1f, 0.1f), Util.RandF(-0.1f, 0.1f), 0);
        }

        Transform.Position = moveTarget + (away.Direction() * biteDistance);
        SetMoveTarget();
        state = State.Nom;
    }

    private void Wriggle(FishingHook hook)
    {
        t += World.FrameTime;
        if (t >= moveTime)
        {
            SetCaughtTarget();
        }

        Transform.Position = hook.bitePos.Position;
    }

    private static void Nudge()
    {
        SoundManager.Instance.PlaySE("Rub");
        GameController.Instance.VibrationPeek();
    }

    /// <summary>Picks the next leg. It turns round at the sides of the screen, and keeps to its depth.</summary>
    private void SetMoveTarget()
    {
        moveStartPos = Transform.Position;
        float x = moveStartPos.X + (Util.RandF(moveRangeX) * (isDirRight ? 1 : -1));
        float y = moveStartPos.Y + Util.RandF(-moveRangeY, moveRangeY);
        if (MathF.Abs(x) > screenSize.X)
        {
            isDirRight = x < 0;
            x = MathF.CopySign(screenSize.X, x);
        }

        y = y > swimRangeY.Y ? swimRangeY.Y - moveRangeY : y;
        y = y < swimRangeY.X ? swimRangeY.X + moveRangeY : y;
        moveTarget = new Vector3(x, y, 0);
        (moveTime, t) = (Util.RandF(moveTimeRange), 0);
        targetRotation = Heading(x - moveStartPos.X, y - moveStartPos.Y);
    }

    private void SetCaughtTarget()
    {
        targetRotation = Heading(y: Util.RandF(1, 5), x: Util.RandF(-1, 1));
        (moveTime, t) = (Util.RandF(0.1f, 0.5f), 0);
    }

    /// <summary>Heading left, the picture is mirrored so that it does not swim on its back.</summary>
    private void UpdateRotation()
    {
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, targetRotation, MathF.Min(World.FrameTime * Quickness, 1));
        body.LocalAngles = new Vector3(Transform.Angles.Z is >= 90 and < 270 ? 180 : 0, 180, 0);
    }
}
