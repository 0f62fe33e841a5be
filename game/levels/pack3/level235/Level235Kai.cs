/*
 * Lets the player carry the chest up and drop it on Pepe. A first drop on the chest picks it up,
 * and later drops release it only if UpdateDrag has found him high enough. isSweat carries that
 * finding from UpdateDrag to EndDrag, where Level235Chest takes over the fall.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Kai, who carries the chest and lets go of it only when he is high enough to sweat.</summary>
public sealed class Level235Kai : DragAndDropOrderUnit
{
    public Level235Chest chest = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;

    /// <summary>Where the chest hangs under him.</summary>
    public Transform chestPos = null!;

    public SceneObject world = null!;
    public float FallHeight;

    private bool isSweat;

    public bool IsChest { get; private set; }

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        this.TakeOff(anim);
        Object.Parent = world;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        // The height is compared first, so this branch runs only when the sweat disagrees with it.
        // With a FallHeight of 4, rising from 3.9 to 4.1 shows the sweat and plays the sound once,
        // and staying at 4.1 changes nothing.
        if (IsChest && isSweat != Transform.LocalPosition.Y >= FallHeight)
        {
            sweat.Active = isSweat = !isSweat;
            if (isSweat)
            {
                PlaySound("Solved");
            }
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            return;
        }

        if (isSweat)
        {
            PlaySEInLevel("BirdVoice");
            chest.ReleaseChest();
            sweat.Active = isSweat = false;
        }
        else if (IsChest)
        {
            level.Announce("TooLow");
        }
        else if (IsIntersects(chest.col!))
        {
            PickUpChest();
        }
    }

    private void PickUpChest()
    {
        // A tap may have left the chest shaking, so that is ended before it gets its place under
        // him.
        chest.shakeController.Reset();
        chest.shakeController.StopAllRoutines();
        (chest.Object.Parent, chest.Transform.LocalPosition, IsChest) = (Object, chestPos.LocalPosition, true);
        GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
        PlaySound("Solved");
        level.Announce("Lifted");

        // From now on a finger on the chest drags him too.
        Vector2 reach = new(0, -chestPos.LocalPosition.Y);
        (chest.IsInactive, col!.Size, col.Offset) = (true, col.Size + reach, col.Offset - (reach / 2));
    }
}
