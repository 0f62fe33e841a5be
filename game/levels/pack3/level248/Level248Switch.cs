/*
 * SetOn swaps the images and, after each change, asks the controller whether the puzzle is done. A
 * finger switch is on from StartDrag to EndDrag, while a plate is set by the Level248Unit that has
 * it as its target.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A plate that is down while its own figure stands on it, or the button that is down under a finger.</summary>
public sealed class Level248Switch : DragAndDropUnit
{
    public Level248Controller controller = null!;
    public bool IsFingerSwitch;
    public SceneObject imageOn = null!;
    public SceneObject imageOff = null!;

    public bool IsOn { get; private set; }

    public void SetOn(bool on)
    {
        (IsOn, imageOn.Active, imageOff.Active) = (on, on, !on);
        if (on)
        {
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
        }

        if (controller.IsComplete)
        {
            controller.Complete();
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        if (IsFingerSwitch)
        {
            SetOn(true);
        }

        // A finger switch is on by now, so it announces "TooEarly" if another is still up. A plate
        // answers only while off.
        if (!controller.IsComplete && IsOn == IsFingerSwitch)
        {
            level.Announce(IsFingerSwitch ? "TooEarly" : $"Poked{Object.Name}");
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag()
    {
        if (IsFingerSwitch)
        {
            SetOn(false);
        }
    }
}
