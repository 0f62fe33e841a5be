using System.Numerics;

namespace Platform.Input;

/// <summary>The fingers of a scripted player who has only a mouse. One that must stay while another comes is put down with the right
/// button, or kept with Ctrl.</summary>
internal sealed class MouseFingers(Device device, bool prefersCtrl) : Fingers(device)
{
    private readonly List<Finger> kept = [];
    private Finger? left;
    private Finger? right;
    private bool isRightDown;

    private Mouse Mouse => Device.Mouse;

    public override void Move(Finger finger, Vector2 pixel)
    {
        if (finger == right && !isRightDown)
        {
            PressRight(finger);
        }
        else if (finger != left && finger != right)
        {
            throw new FormatException("a mouse cannot move a finger that Ctrl keeps");
        }

        Mouse.Move(finger.Pixel = pixel);
    }

    protected override void Press(Finger finger, bool isJoined)
    {
        if (isJoined && !prefersCtrl && right is null)
        {
            PressRight(right = finger);
            return;
        }

        FreePointer();
        Mouse.Move(finger.Pixel);
        Mouse.Press((left = finger).Pixel);
    }

    protected override void Release(Finger[] fingers)
    {
        if (left is not null && fingers.Contains(left))
        {
            Mouse.Release(left.Pixel);
            left = null;
        }

        if (kept.Exists(fingers.Contains))
        {
            kept.Clear();
            Mouse.KeepsFingers = false;
        }

        if (right is not null && fingers.Contains(right))
        {
            ClickAway(right);
            right = null;
        }
    }

    /// <summary>To reach the finger of the right button, he lets go of the left one for a moment.</summary>
    private void ClickAway(Finger finger)
    {
        Finger? resting = left;
        if (resting is not null)
        {
            Mouse.Release(resting.Pixel);
            left = null;
        }

        PressRight(finger);
        FreePointer();
        if (resting is not null)
        {
            Press(resting, isJoined: false);
        }
    }

    private void PressRight(Finger finger)
    {
        FreePointer();
        Mouse.Move(finger.Pixel);
        Mouse.PressRight(finger.Pixel);
        isRightDown = true;
    }

    /// <summary>Lets go of the buttons, and leaves their fingers where they are.</summary>
    private void FreePointer()
    {
        if (isRightDown)
        {
            Mouse.ReleaseRight();
            isRightDown = false;
        }

        if (left is not null)
        {
            Mouse.KeepsFingers = true;
            Mouse.Release(left.Pixel);
            kept.Add(left);
            left = null;
        }
    }
}
