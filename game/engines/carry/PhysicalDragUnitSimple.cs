namespace Tamsel;

/// <summary>A hero with weight whom a finger carries through a room that is seen from the side. His place is between his feet.
/// <para>A scene takes <c>use="CarriedHero"</c> and adds this class or one derived from it. All that shall bear or stop him is a solid
/// collider with <c>physics="Floor"</c>, however thin; it may move. A ledge more than <see cref="jumpHeight"/> above all floors that
/// he can get to is out of reach (leave 1 to spare: his foot is round). A gap of any width is crossed unless
/// <see cref="IsFallOnNoFloor"/> is set. The level announces "Lifted" when the finger pulls far higher than he can go.</para>
/// <para>A script may place him once the input is locked or his body is kinematic. A derived class may leave out
/// <see cref="FrameStep"/> at such times.</para></summary>
public class PhysicalDragUnitSimple : SceneComponent
{
    /// <summary>How high he can be lifted, and how near a floor must be for him to be grabbed. Half as deep below his last floor,
    /// and with no other one that near, he is let go.</summary>
    public float jumpHeight = 2.5f;

    /// <summary>Units in a physics step.</summary>
    public float maxMoveLen = 1;
    public BoxCollider? restrictionArea;

    /// <summary>He faces right for 1 and left for -1. Turn him by this, not by <c>faces</c>.</summary>
    public int dir = 1;

    /// <summary>Whether he is let go where no floor lies within <see cref="fallDistance"/> below him.</summary>
    public bool IsFallOnNoFloor;
    public float fallDistance = 5;

    /// <summary>Whether his fingers come from a <see cref="PhysicalDragUnitMultiTouchControl"/>.</summary>
    public bool IsMultiTouchControl;

    /// <summary>How far he gives way by himself to get over a step or round a corner.</summary>
    public float stepHeight = 1;

    private const float TurnDistance = 0.1f;
    private const float GroundInset = 0.05f;

    /// <summary>With a floor this near under his feet he stands.</summary>
    private const float StandingGap = 0.15f;

    /// <summary>Seconds for which he stays in the air after a pause, to be taken again.</summary>
    private const float PauseGrace = 3;

    /// <summary>Being above the finger counts less than being beside it, so he climbs steps readily and slips off a ledge reluctantly.</summary>
    private const float DownWeight = 0.4f;

    private const int DetourSizes = 4;

    private Box rect;
    private Vector2 lastTouchPoint;
    private Vector2 currentTouchPoint;
    private Vector2 dragStartPosition;
    private Vector2 gripOffset;

    /// <summary>Whether the finger that took him is still down, even if he has fallen from it.</summary>
    private bool isHeld;
    private bool isLiftAnnounced;
    private float graceLeft;

    public Body rb => field ??= Get<Body>()!;

    public CapsuleCollider col => field ??= Get<CapsuleCollider>()!;

    public bool isDragging { get; private set; }

    public bool IsStanding => IsGround(StandingGap, GroundInset);

    /// <summary>The height to which his feet can be lifted from the floor that he was last carried over.</summary>
    public float Reach => dragStartPosition.Y + jumpHeight;

    private static Level Level => GameController.Instance.level;

    private Vector2 Place => Transform.Position.AsVector2();

    private bool IsSunk => Place.Y < dragStartPosition.Y - (jumpHeight / 2);

    private bool IsMovable => Enabled && rb.Type == BodyType.Dynamic;

    /// <summary>Grabs him if the point is on him and a floor is near. Of heroes who stand in each other, only the nearest is taken.</summary>
    public void TouchDown(Vector3 point)
    {
        if (!CanGrab(point) || World.FindAll<PhysicalDragUnitSimple>().Where(hero => hero.CanGrab(point))
            .MinBy(hero => Vector3.Distance(hero.col.Bounds.Center, point)) != this)
        {
            return;
        }

        // the height counts from the floor, or catching him in the air would lift him twice as high
        Lift(isDragging ? dragStartPosition.Y : FloorHeight(jumpHeight, GroundInset)!.Value);
        lastTouchPoint = currentTouchPoint = point.AsVector2();
        gripOffset = lastTouchPoint - Place;
        (isHeld, isLiftAnnounced) = (true, false);
    }

    /// <summary>Tells where the finger is. If he has fallen from it, he follows it again when he has landed.</summary>
    public void UpdateDrag(Vector3 point)
    {
        if (isHeld && !isDragging && IsMovable && rb.Velocity.Y > -1 && IsStanding)
        {
            Lift(Place.Y);
        }

        currentTouchPoint = point.AsVector2();
        float way = Place.X - dragStartPosition.X;
        if (isDragging && MathF.Abs(way) >= TurnDistance)
        {
            SetDir(MathF.Sign(way));
        }
    }

    /// <summary>Lets go of him, and he falls.</summary>
    public void CancelDrag()
    {
        isHeld = false;
        Drop();
    }

    public void SetKinematic(bool on) => (rb.Type, rb.Velocity) = (on ? BodyType.Kinematic : BodyType.Dynamic, Vector2.Zero);

    /// <summary>Faces right for 1. Unturned, he faces left.</summary>
    public void SetDir(int d)
    {
        dir = d;
        Transform.LocalAngles = new Vector3(0, d == 1 ? 180 : 0, 0);
    }

    /// <summary>The nearest position at which he is inside <see cref="restrictionArea"/>.</summary>
    public Vector3 AdjustPosition(Vector3 position) => Footing.KeepInside(position, rect, restrictionArea);

    /// <summary>Whether one of two rays, <paramref name="offsetX"/> inside his sides, finds a floor below him.</summary>
    public bool IsGround(float rayLength, float offsetX) => FloorHeight(rayLength, offsetX) is not null;

    public Vector2 touchPosition() => InputManager.Instance.WorldTouchPosition.AsVector2();

    /// <summary>His finger is gone. If a dialog has taken it while he was in the air, he waits there.</summary>
    internal void LoseFinger()
    {
        if (Level.IsPausing && isDragging && !IsStanding)
        {
            (isHeld, graceLeft) = (false, PauseGrace);
        }
        else if (isHeld)
        {
            CancelDrag();
        }
    }

    protected override void CreateStep()
    {
        rect = col.Area.In(Matrix3x2.CreateScale(Transform.Scale.AsVector2()));
        SetDir(dir);
    }

    protected override void DisableStep() => CancelDrag();

    protected override void FrameStep()
    {
        if (Level.disableInput)
        {
            return;
        }

        if (!IsMultiTouchControl)
        {
            Vector3 point = new(touchPosition(), 0);
            if (GameController.Instance.IsTouchDown(col))
            {
                TouchDown(point);
            }

            if (isHeld)
            {
                UpdateDrag(point);
            }
        }

        if (!isDragging)
        {
            Transform.Position = AdjustPosition(Transform.Position);
        }
    }

    /// <summary>The finger is watched here, because it may be lifted while the frame step is left out.</summary>
    protected override void LateFrameStep()
    {
        if (isHeld && !IsMultiTouchControl && !InputManager.Instance.IsTouching)
        {
            LoseFinger();
        }
    }

    protected override void FixedStep()
    {
        if (!isDragging)
        {
            return;
        }

        rb.Velocity = Vector2.Zero;
        graceLeft -= World.FrameTime;
        if (!IsMovable || (!isHeld && graceLeft <= 0))
        {
            CancelDrag();
        }
        else if (isHeld && !Level.disableInput)
        {
            FollowFinger();
        }
    }

    private bool CanGrab(Vector3 point) =>
        IsMovable && col.Bounds.Contains(point with { Z = Transform.Position.Z }) && (isDragging || IsGround(jumpHeight, GroundInset));

    private void Lift(float floorHeight) =>
        (isDragging, dragStartPosition, rb.Gravity, rb.Velocity) = (true, Place with { Y = floorHeight }, 0, Vector2.Zero);

    private void Drop() => (isDragging, rb.Gravity) = (false, 1);

    /// <summary>What he could not follow stays owed, so he comes back under a finger that was too fast or has gone through a wall.</summary>
    private void FollowFinger()
    {
        lastTouchPoint = Place + gripOffset;
        Vector2 owed = currentTouchPoint - lastTouchPoint;
        float headroom = Reach - Place.Y;
        if (!isLiftAnnounced && headroom < StandingGap && owed.Y > 1)
        {
            isLiftAnnounced = true;
            Level.Announce("Lifted");
        }

        owed.Y = MathF.Min(owed.Y, headroom);
        Transform.Position += new Vector3(FindWay(owed, headroom), 0);

        // a floor over which he could be grabbed anew counts as a new grab, so that one stroke takes him up or down a whole stair
        if (FloorHeight(jumpHeight, rect.Size.X / 2) is { } floor && (floor > dragStartPosition.Y || IsSunk))
        {
            dragStartPosition.Y = floor;
        }

        if (IsSunk || (IsFallOnNoFloor && !IsGround(fallDistance, 0)))
        {
            Drop();
        }
    }

    /// <summary>His move in this step: straight on, or with a step aside if that brings him nearer to the finger.</summary>
    private Vector2 FindWay(Vector2 owed, float headroom)
    {
        Vector2 stride = owed / MathF.Max(1, owed.Length() / maxMoveLen);
        Vector2 best = Go(Go(Vector2.Zero, stride with { Y = 0 }), stride with { X = 0 });
        Vector2 blocked = Vector2.Abs(stride - best);
        Vector2 full = Vector2.Clamp(owed, new Vector2(-maxMoveLen), new Vector2(maxMoveLen));
        for (int i = -DetourSizes; i <= DetourSizes; i++)
        {
            float aside = stepHeight * i / DetourSizes;
            if (blocked.X > GroundInset)
            {
                TryDetour(new Vector2(0, MathF.Min(aside, headroom)), full with { Y = 0 });
            }

            if (blocked.Y > GroundInset)
            {
                TryDetour(new Vector2(aside, 0), full with { X = 0 });
            }
        }

        return best;

        void TryDetour(Vector2 aside, Vector2 ahead)
        {
            Vector2 beside = Go(Vector2.Zero, aside);
            Vector2 end = Go(Go(beside, ahead), -beside);
            best = Distance(owed - end) < Distance(owed - best) - GroundInset ? end : best;
        }

        static float Distance(Vector2 way) => MathF.Abs(way.X) + MathF.Max(way.Y, -way.Y * DownWeight);
    }

    /// <summary>Where a way ends that begins at <paramref name="from"/>. Both count from his place.</summary>
    private Vector2 Go(Vector2 from, Vector2 way)
    {
        Vector2 allowed = AdjustPosition(new Vector3(Place + from + way, 0)).AsVector2() - Place;
        return from + Footing.FreeWay(col, from, allowed - from);
    }

    /// <summary>The height of the higher floor that the two rays find, at most that of his feet.</summary>
    private float? FloorHeight(float rayLength, float offsetX)
    {
        float side = (rect.Size.X / 2) - offsetX;
        float gap = MathF.Min(GapAt(-side), GapAt(side));
        return float.IsFinite(gap) ? Place.Y - MathF.Max(0, gap - Footing.RayLift) : null;

        float GapAt(float x) => Footing.FindFloor(col, x, -Vector2.UnitY, rayLength)?.Distance ?? float.PositiveInfinity;
    }
}
