using Quorvik.Module;

namespace Tamsel;

/// <summary>A hero with weight whom a finger leads along floors (the layer "Floor") and lifts only a little. His object's place is the middle
/// of his capsule, so that he can turn over where he stands. The level announces "Lifted" when he can go no higher.</summary>
public sealed class PhysicalDragUnit : SceneComponent
{
    /// <summary>How far below his middle a floor may lie for him to be grabbed, and to be moved up or down.</summary>
    public float jumpHeight = 2.5f;

    public BoxCollider? restrictionArea;
    public BoxCollider? goalCol;

    /// <summary>Whether his picture faces left.</summary>
    public bool isFlip;

    /// <summary>How far inside his sides the two floor rays start.</summary>
    public float raycastOffsetX = 0.05f;

    public FlipGameUnit? flipGameUnit;
    public TouchScrollController? touchScrollController;

    /// <summary>What a press must hit. Left out, it is his capsule.</summary>
    public Collider? touchCol;

    private const float maxMoveLen = 1;
    private const float TurnDistance = 0.1f;

    /// <summary>After a drag the view glides until he is this near to its middle, by this share of the way in a frame.</summary>
    private const float ViewMargin = 2;
    private const float ViewGlide = 0.12f;

    private int dir = 1;
    private Body rb = null!;
    private Box rect;
    private Vector2 lastTouchPoint;
    private Vector2 currentTouchPoint;
    private Vector2 dragStartPosition;
    private bool isFinished;
    private bool isHitHeight;
    private float posY;
    private bool isDisableInput;
    private bool isViewFollowing;

    public CapsuleCollider col { get; private set; } = null!;

    public bool IsDragging { get; private set; }

    private bool IsUpsideDown => flipGameUnit is { IsFlip: true };

    private int Gravity => IsUpsideDown ? -1 : 1;

    /// <summary>Faces right for 1 and left for -1.</summary>
    public void SetDir(int d)
    {
        dir = !isFlip ? d : d == 1 ? 0 : 1;
        Transform.LocalAngles = new Vector3(IsUpsideDown ? 180 : 0, dir == 1 ? 0 : 180, 0);
    }

    public Vector2 touchPosition() => InputManager.Instance.WorldTouchPosition.AsVector2();

    public bool IsGround()
    {
        float side = (rect.Size.X / 2) - raycastOffsetX;
        return IsFloorBelow(-side) || IsFloorBelow(side);
    }

    public bool CheckGoal()
    {
        if (goalCol is null || IsUpsideDown || !goalCol.Bounds.Overlaps(col.Bounds) || !IsGround())
        {
            return false;
        }

        if (flipGameUnit is not null)
        {
            Transform.Position = goalCol.Transform.Position;
            flipGameUnit.Goal();
            return true;
        }

        SetFinish();
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        GameController.Instance.level.Complete();
        Object.Active = false;
        return true;
    }

    /// <summary>The nearest position at which he is inside <see cref="restrictionArea"/>.</summary>
    public Vector3 AdjustPosition(Vector3 position) => Footing.KeepInside(position, rect, restrictionArea);

    /// <summary>Lets go of him, and he falls.</summary>
    public void ForceReleaseDrag()
    {
        if (IsDragging)
        {
            IsDragging = false;
            rb.Gravity = Gravity;
            touchScrollController?.DisableScroll(false);
        }
    }

    public void SetFinish()
    {
        isFinished = true;
        ForceReleaseDrag();
    }

    public void DisableInput(bool disable) => isDisableInput = disable;

    protected override void CreateStep()
    {
        (rb, col) = (Get<Body>()!, Get<CapsuleCollider>()!);
        rect = col.Area.In(Matrix3x2.CreateScale(Transform.Scale.AsVector2()));
        touchCol ??= col;
        SetDir(1);
    }

    protected override void FrameStep()
    {
        // a finger that is lifted during a lock is never reported, so the lock ends the drag
        if (isFinished || isDisableInput || GameController.Instance.level.disableInput)
        {
            isViewFollowing = false;
            ForceReleaseDrag();
            return;
        }

        if (!InputManager.Instance.IsTouching)
        {
            isViewFollowing |= IsDragging;
            ForceReleaseDrag();
            FollowWithView();
        }
        else if (InputManager.Instance.State == InputManager.TouchState.Down)
        {
            isViewFollowing = false;
            Grab();
        }

        if (IsDragging)
        {
            ReadFinger();
        }

        CheckGoal();
    }

    /// <summary>What he could not follow stays owed, so he comes back under a finger that was too fast or has gone through a wall.</summary>
    protected override void FixedStep()
    {
        if (!IsDragging)
        {
            return;
        }

        Vector2 delta = currentTouchPoint - lastTouchPoint;
        delta /= MathF.Max(1, delta.Length() / maxMoveLen);
        Vector3 start = Transform.Position;
        Sweep(new Vector2(delta.X, 0));
        Sweep(new Vector2(0, isHitHeight ? posY - start.Y : delta.Y));
        rb.Velocity = Vector2.Zero;
        lastTouchPoint += (Transform.Position - start).AsVector2();
    }

    private void Grab()
    {
        if (GameController.Instance.IsTouchDown(touchCol!) && IsGround() && flipGameUnit?.controller.IsMeant(this) != false)
        {
            (lastTouchPoint, dragStartPosition) = (touchPosition(), Transform.Position.AsVector2());
            (IsDragging, rb.Gravity) = (true, 0);
            touchScrollController?.DisableScroll(true);
        }
    }

    private void ReadFinger()
    {
        currentTouchPoint = touchPosition();
        bool wasHitHeight = isHitHeight;
        isHitHeight = !IsGround();
        if (isHitHeight)
        {
            if (!wasHitHeight && (currentTouchPoint.Y - dragStartPosition.Y) * Gravity > 1)
            {
                GameController.Instance.level.Announce("Lifted");
            }

            (currentTouchPoint.Y, posY) = (lastTouchPoint.Y, Transform.Position.Y);
        }

        float way = Transform.Position.X - dragStartPosition.X;
        if (MathF.Abs(way) >= TurnDistance)
        {
            SetDir(MathF.Sign(way));
        }
    }

    /// <summary>Moves him as far along the way as the floors let him.</summary>
    private void Sweep(Vector2 way) => Transform.Position = AdjustPosition(Transform.Position + new Vector3(Footing.FreeWay(col, Vector2.Zero, way), 0));

    private void FollowWithView()
    {
        if (isViewFollowing && touchScrollController is { } scroll)
        {
            Vector3 view = scroll.scrollTarget.Position;
            float wanted = Math.Clamp(view.X, Transform.Position.X - ViewMargin, Transform.Position.X + ViewMargin);
            scroll.SetPosition(view with { X = float.Lerp(view.X, wanted, ViewGlide) });
        }
    }

    private bool IsFloorBelow(float side) => Footing.FindFloor(col, side, new Vector2(0, -Gravity), jumpHeight) is not null;
}
