namespace Tamsel;

/// <summary>The sun: seen from the room it leads into the painting, and in there it is dragged to the crack.</summary>
public sealed class Level261Sun : DragAndDropUnit
{
    public Level261Controller controller = null!;

    /// <summary>The crack.</summary>
    public BoxCollider targetCol = null!;

    /// <summary>Whether it is the one that is seen from the room.</summary>
    public bool IsPicture;

    private bool IsOnCrack => !level.IsPausing && targetCol.Bounds.Contains(Transform.Position);

    /// <summary>The crack accepts the drop, so that the sun does not go home from there.</summary>
    public override bool Detect()
    {
        if (IsPicture && controller.state == Level261Controller.InRoom)
        {
            controller.GoToPictureWorld();
        }

        return base.Detect() || IsOnCrack;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsOnCrack)
        {
            controller.BackToWorld();
        }
    }
}
