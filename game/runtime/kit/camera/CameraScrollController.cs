namespace Tamsel;

/// <summary>Moves the camera of a level that is larger than the screen. It never shows what lies outside.</summary>
public sealed class CameraScrollController : SceneComponent
{
    /// <summary>The directions in which the camera may move.</summary>
    public bool IsScrollHorizontal;
    public bool IsScrollVertical;

    /// <summary>The area that the camera's view stays inside.</summary>
    public BoxCollider? scrollBounds;

    /// <summary>Whether the size of the view is measured anew each frame, which a zooming camera needs.</summary>
    public bool IsSetScreenSizeEveryFrame;

    /// <summary>What the camera follows.</summary>
    public Transform? target;

    private Camera mCamera = null!;

    /// <summary>The number of the glide that may move the camera. It changes when the next one begins or the view is taken away.</summary>
    private int glide;

    /// <summary>Half the width and height of the view, in units.</summary>
    public Vector2 ScreenSize { get; set; }

    /// <summary>Where the camera is.</summary>
    public Vector3 CurrentPosition => mCamera.Transform.Position with { Z = 0 };

    public void SetScreenSize() => ScreenSize = new Vector2(mCamera.Size * World.ScreenSize.X / World.ScreenSize.Y, mCamera.Size);

    /// <summary>The nearest camera position whose view is inside <see cref="scrollBounds"/>. If they are smaller than the view, it keeps to their
    /// upper right corner.</summary>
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

    /// <summary>Stops following the target and glides from one point to another. The callback comes after that time even if the glide was cut short.</summary>
    public IEnumerator CoScroll(Vector3 start, Vector3 end, float time, Action? callback)
    {
        RemoveTarget();
        int own = glide;
        (start, end) = (Reachable(start), Reachable(end));
        float z = mCamera.Transform.Position.Z;
        yield return GameController.Instance.CoTimeAction(time, t =>
        {
            if (own == glide)
            {
                mCamera.Transform.Position = AdjustPosition((t < 1 ? OnWholePixel(Vector3.Lerp(start, end, t)) : end) with { Z = z });
            }
        });
        callback?.Invoke();
    }

    /// <summary>Sets the camera's position without regard to <see cref="scrollBounds"/>.</summary>
    public void SetPos(Vector3 pos) => mCamera.Transform.Position = pos with { Z = mCamera.Transform.Position.Z };

    /// <summary>Moves the followed object to a position, limited to where the camera can go.</summary>
    public void Move(Transform leader, Vector3 pos) => leader.Position = AdjustPosition(pos) with { Z = leader.Position.Z };

    /// <summary>Glides to a point, and follows a thing from there unless the glide was cut short.</summary>
    /// <param name="leader">What it follows.</param>
    /// <param name="end">The point.</param>
    /// <param name="time">The seconds until it is there.</param>
    /// <param name="disable">Called with true at the start and false at the end, to stop the player from scrolling meanwhile.</param>
    public void ScrollTo(Transform leader, Vector3 end, float time, Action<bool> disable)
    {
        disable(true);
        int own = glide + 1;
        ScrollTo(end, time, () =>
        {
            if (own == glide)
            {
                leader.Position = CurrentPosition with { Z = leader.Position.Z };
                SetTarget(leader);
                disable(false);
            }
        });
    }

    public void SetTarget(Transform t) => target = t;

    /// <summary>Stops following and gliding.</summary>
    public void RemoveTarget() => (target, glide) = (null, glide + 1);

    protected override void CreateStep() => mCamera = World.Camera;

    protected override void StartStep() => SetScreenSize();

    protected override void FrameStep()
    {
        if (target != null)
        {
            SetPos(AdjustPosition(Reachable(OnWholePixel(target.Position))));
        }
    }

    /// <summary>Scenery that lies between two pixels is blurred, and takes several times as long to draw.</summary>
    internal Vector3 OnWholePixel(Vector3 point)
    {
        float pixels = World.ScreenSize.Y / (2 * mCamera.Size);
        return Vector3.Round(point * pixels) / pixels;
    }

    /// <summary>The point with the camera's own coordinate on each axis along which it does not scroll.</summary>
    private Vector3 Reachable(Vector3 point) =>
        new(IsScrollHorizontal ? point.X : CurrentPosition.X, IsScrollVertical ? point.Y : CurrentPosition.Y, 0);
}
