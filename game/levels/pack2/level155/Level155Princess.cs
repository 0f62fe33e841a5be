namespace Tamsel;

/// <summary>Charlotte. For her the door opens only a crack, and slams again.</summary>
public sealed class Level155Princess : DragAndDropOrderUnit
{
    public BoxCollider doorCol = null!;
    public SimpleAnimationController doorAnim = null!;

    public override void EndDrag()
    {
        bool isAtDoor = !level.IsPausing && IsIntersects(doorCol);
        if (isAtDoor)
        {
            level.SetInputState(false);
            doorAnim.PlayAnim("Open", () => level.SetInputState(true));
            level.Announce("TurnedAway");
        }

        PlaySound(isAtDoor ? "DoorClose" : "Reset");
        EndDragNoSound();
    }
}
