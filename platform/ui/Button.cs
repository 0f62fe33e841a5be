/*
 * Runs lists of calls for press, release and click, and shows its state by a pose or a second
 * picture. The pointer methods only note what the finger does and run the calls; FrameStep turns
 * these notes into the look, a bit more each frame. A button with a Pressed picture swaps its
 * image and lowers its children, one without shrinks and darkens instead.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.UI;

/// <summary>Calls methods when it is touched. It gives way under the finger, and is pale while it cannot be pressed.</summary>
public sealed class Button : SceneComponent, IPointerHandler
{
    public List<Call> Click = [];
    public List<Call> Press = [];
    public List<Call> Release = [];
    public bool Interactable = true;

    /// <summary>The picture of the pressed button. What lies on it moves along.</summary>
    public Sprite? Pressed;

    /// <summary>Whether it is pale while it cannot be pressed. Some are covered instead.</summary>
    public bool Fades = true;

    private static readonly Pose Sunk = Pose.Rest with { Move = new Vector2(0, -3) };
    private static readonly Pose Down = Sunk with { Scale = new Vector2(0.95f), Color = new Vector4(0.9f, 0.9f, 0.9f, 1) };
    private static readonly Pose Pale = Pose.Rest with { Color = new Vector4(1, 1, 1, 0.45f) };

    private Pose pose = Pose.Rest;
    private Sprite? usual;
    private bool isPressed;
    private bool isUnderFinger;

    /// <summary>Whether a finger could press it now: neither it nor a group around it is switched off.</summary>
    public bool IsInteractable
    {
        get
        {
            bool isOn = Interactable;
            for (SceneObject? thing = Object; thing is not null && isOn; thing = thing.Parent)
            {
                // Only an enabled group that is not interactable matches; things without a group
                // let the search go on upwards.
                isOn = thing.Get<CanvasGroup>() is not { Enabled: true, Interactable: false };
            }

            return isOn;
        }
    }

    void IPointerHandler.OnPointerDown(PointerEvent touch)
    {
        if (IsInteractable)
        {
            isPressed = true;
            Run(Press);
        }
    }

    void IPointerHandler.OnPointerUp(PointerEvent touch)
    {
        // Asks for the accepted press and not for IsInteractable, so a button that is switched off
        // while held still runs its Release calls.
        if (isPressed)
        {
            isPressed = false;
            Run(Release);
        }
    }

    void IPointerHandler.OnPointerClick(PointerEvent touch)
    {
        // Asked again, because the Release calls run before the click and may have switched the
        // button off.
        if (IsInteractable)
        {
            Run(Click);
        }
    }

    void IPointerHandler.OnPointerEnter(PointerEvent touch) => isUnderFinger = true;

    void IPointerHandler.OnPointerExit(PointerEvent touch) => isUnderFinger = false;

    protected internal override void FrameStep()
    {
        // A finger that slides off lets the button rise without releasing it; sliding back presses
        // it down again.
        bool isDown = isPressed && isUnderFinger;
        if (Pressed is not null)
        {
            Sink(isDown);
        }

        Pose wanted = !Interactable ? (Fades ? Pale : Pose.Rest) : isDown && Pressed is null ? Down : Pose.Rest;
        if (pose != wanted)
        {
            pose = Pose.Blend(wanted, pose, 0.5f);
            // Blending alone would only creep nearer. Once scale and colour are together less than
            // 0.01 away (0.0001 squared), the pose becomes the wanted one and the work stops.
            pose = Vector2.DistanceSquared(pose.Scale, wanted.Scale) + Vector4.DistanceSquared(pose.Color, wanted.Color) < 0.0001f ? wanted : pose;
            Transform.SetPose(this, pose);
        }
    }

    protected override void DisableStep()
    {
        (isPressed, pose) = (false, Pose.Rest);
        Transform.SetPose(this, pose);
        Sink(false);
    }

    private static void Run(List<Call> calls)
    {
        foreach (Call call in calls)
        {
            call.Run();
        }
    }

    private void Sink(bool isDown)
    {
        // The kept picture tells whether the button is sunk, so calling this every frame changes
        // something only when the state does.
        if (Get<Image>() is { } image && isDown != (usual is not null))
        {
            (image.Sprite, usual) = isDown ? (Pressed, image.Sprite) : (usual, null);
            foreach (SceneObject child in Object.ChildList)
            {
                child.Transform.SetPose(this, isDown ? Sunk : Pose.Rest);
            }
        }
    }
}
