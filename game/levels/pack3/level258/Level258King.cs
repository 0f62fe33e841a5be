namespace Tamsel;

/// <summary>The King, who is carried through the gate once it is open.</summary>
public sealed class Level258King : DragAndDropOrderUnit
{
    public Level258Controller controller = null!;
    public BoxCollider doorCol = null!;

    public override void EndDrag()
    {
        bool isAtDoor = !level.IsPausing && IsIntersects(doorCol);
        if (isAtDoor && controller.IsDoorOpen)
        {
            controller.KingFall();
            return;
        }

        base.EndDrag();
        if (isAtDoor)
        {
            level.Announce("NoEntry");
        }
    }
}
