/*
 * Decides what happens when a King is put down. Drop tries the picture first, then the door, and
 * leaves the rest to CheckFloor; SetOnSecondFloor changes which test can succeed, the picture
 * before it and the door after it. One class serves both figures, told apart by IsPastKing: the
 * one in the past cannot enter the picture, and he alone looks for the crack on landing.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The King of the hall, or the one inside its painting.</summary>
public sealed class Level249King : StairKing
{
    public Level249Controller controller = null!;
    public SceneObject torch = null!;
    public BoxCollider fireCol = null!;
    public SceneObject ArmDefault = null!;
    public SceneObject ArmTorch = null!;
    public bool IsPastKing;

    /// <summary>In the past he is drawn in front of this one while he stands lower.</summary>
    public Transform? master;

    public bool HasTorch { get; private set; }

    public bool IsSecondFloor { get; private set; }

    public void SetOnSecondFloor()
    {
        restrictionArea = controller.restricionSecondFloor;
        SetLayer(SortingLayer.Bg, -20);
        IsSecondFloor = true;
    }

    public void GetTorch()
    {
        (ArmDefault.Active, ArmTorch.Active, torch.Active, HasTorch) = (false, true, true, true);
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Peek);
        SetLayer(currentLayerName, currentLayer);
        level.Announce("Armed");
    }

    protected override void Drop()
    {
        if (!IsPastKing && !IsSecondFloor && IsIntersects(controller.pictureCol))
        {
            controller.GoPast();
        }
        else if (IsSecondFloor && IsIntersects(controller.doorCol))
        {
            controller.Complete();
        }
        else
        {
            CheckFloor();
        }
    }

    protected override void Land(string? ground, int dir)
    {
        base.Land(ground, ground == "Stairs" ? 1 : dir);
        // Without a master the comparison is with null and so false, and his layer stays. At a
        // height of -3 under a master at -1 he goes to the overlay.
        if (ground == "Floor" && IsPastKing && Transform.LocalPosition.Y < master?.LocalPosition.Y)
        {
            SetLayer(SortingLayer.Overlay, 0);
        }
        else if (ground is not ("Floor" or "Stairs") && IsPastKing)
        {
            LookAtCrack();
        }
    }

    private void LookAtCrack()
    {
        // The box of the fire has to meet the crack, not his body. With the torch but off the
        // crack, he can still get the answer of the door.
        if (HasTorch && fireCol.Bounds.Overlaps(controller.crackCol.Bounds))
        {
            controller.CrackFired();
        }
        else if (IsIntersects(controller.doorCol))
        {
            level.Announce("OnlyPaint");
        }
        else
        {
            level.Announce(HasTorch ? "Draught" : "NoFire");
        }
    }
}
