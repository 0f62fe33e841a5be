namespace Tamsel;

/// <summary>Moves the camera of a level that is larger than the screen. It never shows what lies outside.</summary>
public sealed class CameraScrollController : SceneComponent
{
    /// <summary>The directions in which the camera may move.</summary>
    public bool IsScrollHorizontal;
    public bool IsScrollVertical;

    /// <summary>All that there is to see.</summary>
    public BoxCollider? scrollBounds;

    /// <summary>Whether the camera also zooms.</summary>
    public bool IsSetScreenSizeEveryFrame;

    /// <summary>What the camera follows.</summary>
    public Transform? target;

    private Camera mCamera = null!;

    /// <summary>Half of what the camera sees.</summary>
    public Vector2 ScreenSize { get; set; }

    /// <summary>Where the camera is.</summary>
    public Vector3 CurrentPosition => mCamera.Transform.Position with { Z = 0 };

    public void SetScreenSize() => ScreenSize = new Vector2(mCamera.Size * World.ScreenSize.X / World.ScreenSize.Y, mCamera.Size);

    /// <summary>The nearest place from which the camera sees only what it should. Where there is too little of that, it keeps to the upper
    /// right corner.</summary>
    public Vector3 AdjustPosition(Vector3 pos)
    {
        if (scrollBounds is null)
        {
            return pos;
        }

        if (IsSetScreenSizeEveryFrame)
        {
            SetScreenSize();
        }

        Bounds bounds = scrollBounds.Bounds;
        pos.X = IsScrollHorizontal ? MathF.Min(MathF.Max(pos.X, bounds.Min.X + ScreenSize.X), bounds.Max.X - ScreenSize.X) : pos.X;
        pos.Y = IsScrollVertical ? MathF.Min(MathF.Max(pos.Y, bounds.Min.Y + ScreenSize.Y), bounds.Max.Y - ScreenSize.Y) : pos.Y;
        return pos;
    }

    /// <summary>Glides from here to a point.</summary>
    public void ScrollTo(Vector3 end, float time, Action? callback) => Scroll(CurrentPosition, end, time, callback);

    public void Scroll(Vector3 start, Vector3 end, float time, Action? callback) => StartRoutine(CoScroll(start, end, time, callback));

    /// <summary>Glides from one point to another, and follows nothing any more.</summary>
    public IEnumerator CoScroll(Vector3 start, Vector3 end, float time, Action? callback)
    {
        RemoveTarget();
        (start, end) = (Reachable(start), Reachable(end));
        float z = mCamera.Transform.Position.Z;
        yield return GameController.Instance.CoTimeAction(time, t =>
            mCamera.Transform.Position = AdjustPosition(Vector3.Lerp(start, end, Math.Clamp(t, 0, 1)) with { Z = z }));
        callback?.Invoke();
    }

    /// <summary>Puts the camera anywhere, also outside.</summary>
    public void SetPos(Vector3 pos) => mCamera.Transform.Position = pos with { Z = mCamera.Transform.Position.Z };

    /// <summary>Puts what the camera follows somewhere, as far as the camera can go there.</summary>
    public void Move(Transform leader, Vector3 pos) => leader.Position = AdjustPosition(pos) with { Z = leader.Position.Z };

    /// <summary>Glides to a point, and follows a thing from there.</summary>
    /// <param name="leader">What it follows.</param>
    /// <param name="end">The point.</param>
    /// <param name="time">The seconds until it is there.</param>
    /// <param name="disable">Told to keep the player from moving the view, and to let him again.</param>
    public void ScrollTo(Transform leader, Vector3 end, float time, Action<bool> disable)
    {
        disable(true);
        ScrollTo(end, time, () =>
        {
            leader.Position = CurrentPosition with { Z = leader.Position.Z };
            SetTarget(leader);
            disable(false);
        });
    }

    public void SetTarget(Transform t) => target = t;

    public void RemoveTarget() => target = null;

    protected override void CreateStep() => mCamera = World.Camera;

    protected override void StartStep() => SetScreenSize();

    protected override void FrameStep()
    {
        if (target != null)
        {
            SetPos(AdjustPosition(Reachable(target.Position)));
        }
    }

    /// <summary>A point without the directions in which the camera does not move.</summary>
    private Vector3 Reachable(Vector3 point) =>
        new(IsScrollHorizontal ? point.X : CurrentPosition.X, IsScrollVertical ? point.Y : CurrentPosition.Y, 0);
}
