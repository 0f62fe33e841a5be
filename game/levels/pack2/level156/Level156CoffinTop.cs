/*
 * Holds the lid until StartDragMode, which Level156Flowers calls on throwing its last flower, and
 * sets IsOpened, which Level156Princess asks for before the ending can start.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The lid, which slides off once no flower lies on it.</summary>
public sealed class Level156CoffinTop : SlidingUnit
{
    private const int dragOrder = 250;
    private const float OpenShare = 0.98f;

    public bool IsOpened { get; private set; }

    public void StartDragMode()
    {
        IsInactive = false;
        sprite!.Order = dragOrder;
        level.Announce("Cleared");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        // The share of the way already slid: with a maxDistance of 2, the lid opens from 1.96 on.
        if ((Transform.LocalPosition.X - defaultPos.X) / maxDistance < OpenShare)
        {
            return isOver;
        }

        GameController.Instance.SoundAndVibration("DoorClose", Vibration.Mode.Nope);
        (IsInactive, sprite!.Enabled, IsOpened) = (true, false, true);
        level.Announce("Opened");
        return true;
    }
}
