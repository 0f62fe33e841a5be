using System.Numerics;

namespace Platform.Input;

/// <summary>The mouse in place of a hand. Its left button is the first finger. The right one puts down a second finger, which stays until
/// it is put elsewhere or clicked away. The wheel moves two fingers around the pointer. Ctrl keeps the fingers of the left button down.</summary>
public sealed class Mouse
{
    private const int StayingFinger = 4;

    /// <summary>The left button takes the first of these that is not kept. The last one is never kept, so that a click always works.</summary>
    private static readonly int[] LeftFingers = [0, 1, 5, 6, 7, 8, 9];

    private readonly Device device;
    private readonly FingerPair pair;
    private readonly Dictionary<int, Vector2> kept = [];
    private int? left;
    private Vector2 staying;
    private bool isStaying;
    private bool isCarried;
    private bool isClickedAway;

    /// <summary>Where the left button has lifted the second finger. If it then moves on, it presses all the same.</summary>
    private Vector2? lifted;

    internal Mouse(Device device)
    {
        this.device = device;
        pair = new FingerPair(device);
    }

    /// <summary>Whether Ctrl is down. Meanwhile each finger of the left button stays where the button is let go; all lift with the key.</summary>
    public bool KeepsFingers
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                foreach ((int finger, Vector2 pixel) in kept)
                {
                    device.Release(finger, pixel);
                }

                kept.Clear();
            }
        }
    }

    /// <summary>Takes the wheel where there is something to scroll.</summary>
    internal Func<Vector2, float, bool> Scroll { get; set; } = (_, _) => false;

    private float FingerSize => device.ScreenSize.Y / 30;

    /// <summary>Whether that is a finger which the pointer does not show.</summary>
    public bool IsElsewhere(Touch touch) => touch.Id is StayingFinger or FingerPair.Lower or FingerPair.Upper || IsKept(touch);

    /// <summary>Whether that is a finger which Ctrl keeps down.</summary>
    public bool IsKept(Touch touch) => kept.ContainsKey(touch.Id);

    /// <summary>Whether that is the finger of the right button, which only helps others.</summary>
    public static bool IsHelper(Touch touch) => touch.Id == StayingFinger;

    /// <summary>Whether that is the one of the wheel's two fingers that reaches down from above.</summary>
    public static bool IsUpper(Touch touch) => touch.Id == FingerPair.Upper;

    /// <summary>Whether that is the other one of the wheel's fingers, which lies to the lower left.</summary>
    public static bool IsLower(Touch touch) => touch.Id == FingerPair.Lower;

    public void Press(Vector2 pixel)
    {
        pair.Lift();
        if (IsStayingAt(pixel))
        {
            LiftStaying();
            lifted = pixel;
        }
        else
        {
            PressLeft(pixel);
        }
    }

    public void Release(Vector2 pixel)
    {
        lifted = null;
        if (left is not { } finger)
        {
            return;
        }

        left = null;
        if (KeepsFingers && !device.ShowsDialog && finger != LeftFingers[^1])
        {
            kept[finger] = pixel;
        }
        else
        {
            device.Release(finger, pixel);
        }
    }

    /// <summary>The second finger can be taken along as long as the button is held.</summary>
    public void PressRight(Vector2 pixel)
    {
        if (device.ShowsDialog)
        {
            return;
        }

        pair.Lift();
        isClickedAway = IsStayingAt(pixel);
        if (!isClickedAway)
        {
            LiftStaying();
            device.Press(StayingFinger, pixel);
            staying = pixel;
        }

        isStaying = isCarried = true;
    }

    public void ReleaseRight()
    {
        isCarried = false;
        if (isClickedAway)
        {
            LiftStaying();
        }
    }

    public void Move(Vector2 pixel)
    {
        device.Pointer = pixel;
        pair.Watch(pixel);
        if (lifted is { } start && Vector2.Distance(start, pixel) >= FingerSize)
        {
            lifted = null;
            PressLeft(start);
        }

        if (left is { } finger)
        {
            device.Move(finger, pixel);
        }

        if (isCarried && !(isClickedAway && IsStayingAt(pixel)))
        {
            isClickedAway = false;
            staying = pixel;
            device.Move(StayingFinger, pixel);
        }
    }

    /// <summary>Takes that finger away if it is the one of the right button, and tells whether it is.</summary>
    public bool LiftHelper(int finger)
    {
        if (finger != StayingFinger)
        {
            return false;
        }

        LiftStaying();
        return true;
    }

    /// <summary>Turns the wheel. Upwards spreads the fingers or turns them counter-clockwise.</summary>
    public void TurnWheel(float notches, bool isTwist)
    {
        if ((!isTwist && Scroll(device.Pointer, notches)) || device.ShowsDialog)
        {
            return;
        }

        LiftStaying();
        pair.Move(device.Pointer, notches, isTwist);
    }

    internal void Step() => pair.Step();

    /// <summary>All fingers are gone.</summary>
    internal void Forget()
    {
        TakeKeptAway();
        left = null;
    }

    /// <summary>Only the finger of the left button stays, if that is held.</summary>
    internal void TakeKeptAway()
    {
        foreach (int finger in kept.Keys.Append(StayingFinger))
        {
            device.Cancel(finger);
        }

        isStaying = isCarried = isClickedAway = false;
        lifted = null;
        kept.Clear();
        pair.Lift();
    }

    private void PressLeft(Vector2 pixel)
    {
        left ??= LeftFingers.First(finger => !kept.ContainsKey(finger));
        device.Press(left.Value, pixel);
    }

    private bool IsStayingAt(Vector2 pixel) => isStaying && Vector2.Distance(staying, pixel) < FingerSize;

    private void LiftStaying()
    {
        device.Release(StayingFinger, staying);
        isStaying = false;
    }
}
