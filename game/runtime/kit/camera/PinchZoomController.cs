namespace Tamsel;

/// <summary>Lets the player zoom with two fingers: spreading them shows things larger.</summary>
public sealed class PinchZoomController : SceneComponent
{
    /// <summary>Half the height that the camera sees, at the least and at the most.</summary>
    public Vector2 orthoSizeRange = new(6.4f, 12.8f);

    /// <summary>By how much the camera's size changes when the fingers move apart by the height of the screen.</summary>
    public float orthoScaleFactor = 0.1f;

    /// <summary>An area that limits zooming out: the view never gets larger than it.</summary>
    public BoxCollider? maxBounds;

    /// <summary>Whether the zoom is centred between the fingers. A <see cref="TouchScrollController"/> on the same object keeps the view within its
    /// bounds.</summary>
    public bool IsZoomOnPinchCenter;

    private Camera mCamera = null!;
    private TouchScrollController? touchScrollController;
    private bool isMultiTouching;
    private Vector3 zoomStartTouchPos;
    private Vector3 zoomStartCenter;
    private float zoomStartOrtho;

    public bool IsActive { get; set; } = true;

    protected override void CreateStep()
    {
        mCamera = World.Camera;
        touchScrollController = IsZoomOnPinchCenter ? Get<TouchScrollController>() : null;
    }

    protected override void StartStep()
    {
        if (maxBounds is not null)
        {
            Vector3 size = maxBounds.Bounds.Size;
            float most = MathF.Min(size.X / (2 * World.ScreenSize.X / World.ScreenSize.Y), size.Y / 2);
            orthoSizeRange.Y = MathF.Min(orthoSizeRange.Y, most);
        }
    }

    protected override void FrameStep()
    {
        if (!IsActive || GameController.Instance.level.disableInput)
        {
            return;
        }

        InputManager input = InputManager.Instance;
        float size = mCamera.Size - (input.PinchLen() * orthoScaleFactor);
        mCamera.Size = MathF.Min(MathF.Max(size, orthoSizeRange.X), orthoSizeRange.Y);
        if (!IsZoomOnPinchCenter || !input.IsMultiTouch)
        {
            isMultiTouching = false;
        }
        else if (!isMultiTouching)
        {
            isMultiTouching = true;
            zoomStartTouchPos = input.ToWorldPoint((input.TouchPosition + input.SecondTouchPosition) / 2);
            (zoomStartCenter, zoomStartOrtho) = (mCamera.Transform.Position, mCamera.Size);
        }
        else
        {
            Look(zoomStartTouchPos + ((zoomStartCenter - zoomStartTouchPos) * mCamera.Size / zoomStartOrtho));
        }
    }

    private void Look(Vector3 at)
    {
        if (touchScrollController is not null)
        {
            touchScrollController.SetPosition(at);
        }
        else
        {
            mCamera.Transform.Position = at with { Z = mCamera.Transform.Position.Z };
        }
    }
}
