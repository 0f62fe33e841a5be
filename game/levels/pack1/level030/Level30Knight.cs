namespace Tamsel;

/// <summary>Abel, who knocks when he is put down at the door.</summary>
public sealed class Level30Knight : DragAndDropUnit
{
    public Unit door = null!;

    public override bool Detect()
    {
        bool isAccepted = base.Detect();
        if (!isAccepted && IsIntersects(door.col!))
        {
            door.Get<SimpleAnimationController>()!.PlayAnimSimple("Knocked");
            GameController.Instance.VibrationNope();
        }

        return isAccepted;
    }
}
