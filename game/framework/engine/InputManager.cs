using Platform.Input;

namespace Quorvik.Engine;

/// <summary>What the player does, as nearly all of the game sees it: one finger that taps and drags, a second one for pinches, and the
/// back key. It is known before anything else takes its step in a frame.</summary>
public sealed class InputManager : SceneSingleton<InputManager>
{
    private const int FINGER_ID_NONE = -1;
    private const float RayLength = 2000;

    private int activeFingerId = FINGER_ID_NONE;
    private int secondFingerId = FINGER_ID_NONE;
    private Vector3 lastTouchPosition;
    private Vector3 lastSecondTouchPosition;

    /// <summary>What the first finger does in this frame.</summary>
    public enum TouchState
    {
        None,
        Down,
        Move,
        Up,
    }

    public TouchState State { get; set; }

    /// <summary>The first finger, in pixels. It stays where it was lifted.</summary>
    public Vector3 TouchPosition { get; set; }

    public Vector3 SecondTouchPosition { get; set; }

    /// <summary>Whether the back key was let go in this frame, and no finger was in the way.</summary>
    public bool IsBackKeyTouch { get; set; }

    public bool IsEnableInput { get; set; } = true;

    public bool IsTouching => State is TouchState.Down or TouchState.Move;

    public bool IsMultiTouch => activeFingerId != FINGER_ID_NONE && secondFingerId != FINGER_ID_NONE;

    public Vector3 MultiTouchVec => SecondTouchPosition - TouchPosition;

    public float MultiTouchLen => MultiTouchVec.Length();

    public Vector3 WorldTouchPosition => ToWorldPoint(TouchPosition);

    /// <summary>By how much two fingers have spread since the last frame, as a share of the screen.</summary>
    public float PinchLen() => IsMultiTouch
        ? ViewportPosition(MultiTouchVec).Length() - ViewportPosition(lastSecondTouchPosition - lastTouchPosition).Length()
        : 0;

    public Vector3 TouchMove() => TouchPosition - lastTouchPosition;

    public float DeltaTouchMoveLength() => TouchMove().Length();

    /// <summary>The way of the first finger since the last frame. Both directions are measured by the height of the screen.</summary>
    public Vector2 ViewportMove() => State == TouchState.Move ? Flat(TouchMove()) / World.ScreenSize.Y : Vector2.Zero;

    public Vector2 ViewportPosition() => ViewportPosition(TouchPosition);

    public Vector2 ViewportPosition(Vector3 v) => GetScreenRatio(Flat(v));

    public Vector2 GetScreenRatio(Vector2 position) => position / World.ScreenSize;

    public Vector3 ToWorldPoint(Vector3 screenPoint) => World.Camera.ScreenToWorld(Flat(screenPoint));

    /// <summary>The thing in front under the first finger.</summary>
    public SceneObject? TouchObject2D() => TouchObject2D(TouchPosition);

    /// <summary>The thing in front at a point of the screen, while the first finger is down.</summary>
    public SceneObject? TouchObject2D(Vector3 point) => IsTouching ? World.FrontColliderAt(ToWorldPoint(point))?.Object : null;

    /// <summary>A finger that rests on the collider, whichever it is, or null.</summary>
    public int? FingerOn(Collider collider)
    {
        foreach (Touch touch in World.Device.Touches)
        {
            if (!touch.IsOver && collider.Bounds.Contains(ToWorldPoint(new Vector3(touch.Position, 0))))
            {
                return touch.Id;
            }
        }

        return null;
    }

    /// <summary>Everything under the first finger, from front to back; null if there is nothing.</summary>
    public List<SceneObject>? TouchObject2DAll()
    {
        ReadOnlySpan<Collider> touched = IsTouching ? World.CollidersFromFront(WorldTouchPosition) : [];
        List<SceneObject>? things = null;
        foreach (Collider collider in touched)
        {
            (things ??= []).Add(collider.Object);
        }

        return things;
    }

    /// <summary>The first thing that a ray through the first finger meets in the depth of the scene.</summary>
    public RayHit? GetRayHit(Camera? camera, params ReadOnlySpan<string> layers) =>
        GetRayHitAll(camera, layers) is [RayHit first, ..] ? first : null;

    public ReadOnlySpan<RayHit> GetRayHitAll(Camera? camera, params ReadOnlySpan<string> layers)
    {
        Vector3 place = (camera ?? World.Camera).ScreenToWorld(Flat(TouchPosition));
        return World.DeepRayAll(place with { Z = -RayLength / 2 }, Vector3.UnitZ, RayLength, layers);
    }

    /// <summary>Whether the finger or mouse is over a button or another control, and not over the scene.</summary>
    public bool IsPointerOverUIObject() => IsPointerOverUIObject(new Vector3(World.Device.Pointer, 0));

    public bool IsPointerOverUIObject(Vector3 mousePosition) =>
        !World.EventSystem.Enabled || World.EventSystem.Pick(Flat(mousePosition)) is not null;

    /// <summary>Switches all buttons and the back key, such as for a scene that must not be interrupted. Fingers still count.</summary>
    public void EnableAllInput(bool on) => World.EventSystem.Enabled = IsEnableInput = on;

    /// <summary>Forgets both fingers: they count again when they touch down anew.</summary>
    public void ResetTouch() => activeFingerId = secondFingerId = FINGER_ID_NONE;

    public bool HandleKeyTouch() => IsEnableInput && World.Device.IsBackReleased;

    protected override void EnableStep() => World.Device.Read += HandleInput;

    protected override void DisableStep() => World.Device.Read -= HandleInput;

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    private void HandleInput()
    {
        HandleTouch();
        IsBackKeyTouch = State == TouchState.None && HandleKeyTouch();
    }

    private void HandleTouch()
    {
        State = TouchState.None;
        lastTouchPosition = TouchPosition;
        lastSecondTouchPosition = SecondTouchPosition;
        IReadOnlyList<Touch> touches = World.Device.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Handle(touches[i]);
        }

        if (touches.Count == 0)
        {
            ResetTouch(); // one may have left without a word
        }
    }

    /// <summary>A second finger never becomes the first one, and a third one never counts. Whoever clicks the wrong button of his mouse can
    /// still play.</summary>
    private void Handle(Touch touch)
    {
        Vector3 position = new(touch.Position, 0);
        bool isUp = touch.Phase is TouchPhase.Ended or TouchPhase.Canceled;
        if (touch.Phase == TouchPhase.Began)
        {
            if (activeFingerId == FINGER_ID_NONE && !Mouse.IsHelper(touch))
            {
                activeFingerId = touch.Id;
                TouchPosition = lastTouchPosition = position;
                State = TouchState.Down;
            }
            else if (secondFingerId == FINGER_ID_NONE)
            {
                secondFingerId = touch.Id;
                SecondTouchPosition = lastSecondTouchPosition = position;
            }
        }
        else if (touch.Id == activeFingerId)
        {
            TouchPosition = position;
            State = isUp ? TouchState.Up : TouchState.Move;
            activeFingerId = isUp ? FINGER_ID_NONE : activeFingerId;
        }
        else if (touch.Id == secondFingerId)
        {
            SecondTouchPosition = position;
            secondFingerId = isUp ? FINGER_ID_NONE : secondFingerId;
        }
    }
}
