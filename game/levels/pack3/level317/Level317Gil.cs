namespace Tamsel;

/// <summary>Gil, who goes through the door on which he is dropped.</summary>
public sealed class Level317Gil : Gil
{
    public DoorMazeController controller = null!;

    /// <summary>The part of him that must be in the doorway.</summary>
    public BoxCollider doorCheckCol = null!;

    public DoorMazeTorch torch = null!;

    private const float TorchReach = 3.5f;
    private const float FollowTime = 0.4f;

    /// <summary>From there his breath reaches it.</summary>
    private static readonly Vector3 BeforeTorch = new(2.9f, -1.2f, 0);

    private DoorMazeDoor? selectedDoor;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        selectedDoor = null;
        controller.StartGilDrag();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        DoorMazeDoor? door = GetHitDoor();
        if (door != selectedDoor)
        {
            Highlight(false);
            selectedDoor = door;
            Highlight(true);
        }

        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Highlight(false);
        if (selectedDoor is null || level.IsPausing)
        {
            controller.EndGilDrag();
            TryTorch();
            Follow();
        }
        else
        {
            controller.EnterDoor(selectedDoor);
        }
    }

    /// <summary>Put down near the cold torch, he sits down before it and blows at once.</summary>
    private void TryTorch()
    {
        Vector3 seat = torch.Transform.Position + BeforeTorch;
        if (!level.IsPausing && torch.Object.ActiveInScene && !torch.IsFired && Vector3.Distance(seat, Transform.Position) < TorchReach)
        {
            (Transform.Position, Transform.LocalAngles) = (seat, new Vector3(0, 180, 0));
            BreathFire();
        }
    }

    /// <summary>In the tower the view goes up with him, to what he cannot see from below.</summary>
    private void Follow()
    {
        TouchScrollController view = controller.touchScrollController;
        if (!level.IsPausing && torch.Object.ActiveInScene && Transform.Position.Y > view.cameraScrollController.CurrentPosition.Y)
        {
            view.ScrollTo(Transform.Position, FollowTime);
        }
    }

    private void Highlight(bool on)
    {
        if (selectedDoor is not null)
        {
            selectedDoor.highlight.Active = on;
        }
    }

    /// <summary>The nearest door that he is in and that leads somewhere.</summary>
    private DoorMazeDoor? GetHitDoor() => controller.doors.OrderBy(door => Vector3.Distance(door.Transform.Position, Transform.Position))
        .FirstOrDefault(door => door.nextRoomId > 0 && door.col.Bounds.Overlaps(doorCheckCol.Bounds));
}
