using Platform.Input;

namespace Tamsel;

/// <summary>A unit that reads all fingers itself, apart from the level's routing. A finger that comes down on it belongs to it until it is lifted,
/// wherever it moves.</summary>
public class MultiTouchUnit : Unit
{
    protected const int None = -1;

    /// <summary>Whether fingers may touch down anywhere on the screen.</summary>
    public bool isScreenDetect;

    /// <summary>The fingers that have touched it and are still down.</summary>
    public List<int> activeFingerIds { get; } = [];

    /// <summary>The finger that it follows, or -1.</summary>
    public int currentFingerId { get; protected set; } = None;

    protected override bool IsTouchable => !isScreenDetect || base.IsTouchable;

    public virtual void TouchDown(int fingerId, Vector3 point) => Follow(fingerId);

    /// <summary>Each frame, also while the finger rests.</summary>
    public virtual void TouchMove(int fingerId, Vector3 point) => Follow(fingerId);

    public virtual void TouchUp(int fingerId, Vector3 point) => currentFingerId = currentFingerId == fingerId ? None : currentFingerId;

    /// <summary>Called when the first finger comes down on it.</summary>
    public virtual void TouchStartAny()
    {
    }

    /// <summary>Called when the last finger is lifted, or when the input is locked.</summary>
    public virtual void TouchUpAll() => currentFingerId = None;

    public Vector3 TouchPosition(Vector3 screenPoint) => InputManager.Instance.ToWorldPoint(screenPoint);

    public bool IsInRect(Vector3 screenPoint) => isScreenDetect || col!.Bounds.Contains(TouchPosition(screenPoint));

    protected override void FrameStep()
    {
        int before = activeFingerIds.Count;
        if (IsInactive || level is { disableInput: true })
        {
            activeFingerIds.Clear();
        }
        else
        {
            IReadOnlyList<Touch> touches = World.Device.Touches;
            for (int i = 0; i < touches.Count; i++)
            {
                ReadTouch(touches[i]);
            }
        }

        if (before == 0 && activeFingerIds.Count > 0)
        {
            TouchStartAny();
        }
        else if (before > 0 && activeFingerIds.Count == 0)
        {
            TouchUpAll();
        }
    }

    /// <summary>Whether a finger that comes down belongs to it.</summary>
    protected virtual bool Takes(Touch touch) => IsInRect(new Vector3(touch.Position, 0));

    /// <summary>Follows this finger unless it follows another. Returns whether it follows this one.</summary>
    protected bool Follow(int fingerId)
    {
        currentFingerId = currentFingerId == None ? fingerId : currentFingerId;
        return currentFingerId == fingerId;
    }

    private void ReadTouch(Touch touch)
    {
        Vector3 position = new(touch.Position, 0);
        bool isActive = activeFingerIds.Contains(touch.Id);
        if (touch.Phase == TouchPhase.Began && !isActive && Takes(touch))
        {
            activeFingerIds.Add(touch.Id);
            TouchDown(touch.Id, TouchPosition(position));
        }
        else if (touch.IsOver && isActive)
        {
            TouchUp(touch.Id, TouchPosition(position));
            activeFingerIds.Remove(touch.Id);
        }
        else if (isActive)
        {
            TouchMove(touch.Id, TouchPosition(position));
        }
    }
}
