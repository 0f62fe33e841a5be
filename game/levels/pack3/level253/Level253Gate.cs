using Platform.Input;

namespace Tamsel;

/// <summary>One half of a folding gate, which gives way only while a finger on each half pulls the same way: apart or upwards. The scene
/// answers "Knocked" for a tap, "OneHanded" for a pull at one half, "Squeezed" for a push at the shut gate, and "Opened".</summary>
public sealed class Level253Gate : MultiTouchUnit
{
    public Level253Gate Another = null!;
    public Level253King king = null!;

    /// <summary>The left half moves both.</summary>
    public bool IsLeftGate;

    /// <summary>Its x scale is 1 while the gate is shut.</summary>
    public Transform gate = null!;

    /// <summary>The scale that a unit of the fingers' way takes off.</summary>
    public float scaleRatio;
    public float detectScale = 0.2f;

    private const float LongestTap = 0.5f;

    private Vector3 lastTouchPoint;
    private Vector3 firstTouchPoint;
    private bool isAlone;

    /// <summary>How far its finger has moved in this frame; positive opens.</summary>
    public float currentMoveLen { get; private set; }

    public bool IsTouching => currentFingerId != None;

    /// <summary>A mouse moves one finger at a time, so one that the right button or Ctrl has put down goes along with the other.</summary>
    private float Pull => IsHeldByMouse && currentMoveLen == 0 ? Another.currentMoveLen : currentMoveLen;

    private bool IsHeldByMouse
    {
        get
        {
            IReadOnlyList<Touch> touches = World.Device.Touches;
            for (int i = 0; i < touches.Count; i++)
            {
                if (touches[i].Id == currentFingerId)
                {
                    return Mouse.IsHelper(touches[i]) || World.Device.Mouse.IsKept(touches[i]);
                }
            }

            return false;
        }
    }

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (Follow(fingerId))
        {
            lastTouchPoint = firstTouchPoint = point;
            isAlone = !Another.IsTouching;
            Another.isAlone = false;
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        bool isTakingOver = !IsTouching;
        if (Follow(fingerId))
        {
            Vector3 way = isTakingOver ? Vector3.Zero : point - lastTouchPoint;
            lastTouchPoint = point;
            currentMoveLen = MathF.Abs(way.X) < MathF.Abs(way.Y) ? way.Y : IsLeftGate ? -way.X : way.X;
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        if (isAlone && fingerId == currentFingerId)
        {
            level.Announce(Vector3.Distance(point, firstTouchPoint) < LongestTap ? "Knocked" : "OneHanded");
        }

        base.TouchUp(fingerId, point);
    }

    /// <summary>The wheel's two fingers take a half each, wherever the pointer is.</summary>
    protected override bool Takes(Touch touch) => Mouse.IsLower(touch) ? IsLeftGate : Mouse.IsUpper(touch) ? !IsLeftGate : base.Takes(touch);

    protected override void LateFrameStep()
    {
        if (!IsLeftGate)
        {
            return;
        }

        if (IsTouching)
        {
            (float a, float b) = (Pull, Another.Pull);
            Fold(a > 0 && b > 0 ? MathF.Max(a, b) : a < 0 && b < 0 ? MathF.Min(a, b) : 0);
        }

        currentMoveLen = Another.currentMoveLen = 0;
    }

    private void Fold(float way)
    {
        float before = gate.LocalScale.X;
        float after = Math.Clamp(before - (way * scaleRatio), 0, 1);
        gate.LocalScale = Another.gate.LocalScale = new Vector3(after, 1, 1);
        if (after <= detectScale)
        {
            PlaySound("DoorClose");
            king.Show();
            Object.Active = Another.Object.Active = false;
        }
        else if (before >= 1 != after >= 1)
        {
            PlaySound(after < 1 ? "Door" : "DoorClose");
        }
        else if (before >= 1 && way < 0 && !level.IsShowing("Squeezed"))
        {
            level.Announce("Squeezed");
        }
    }
}
