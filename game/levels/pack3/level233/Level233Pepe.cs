namespace Tamsel;

/// <summary>Pepe, who can be lifted only a little: as far as the end of the rope.</summary>
public sealed class Level233Pepe : DragAndDropOrderUnit
{
    public Level233Controller controller = null!;
    public BoxCollider ropeTarget = null!;
    public float dragMaxHeight = 3;

    private float startDragY;

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        startDragY = Transform.Position.Y;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Transform.Position = Transform.Position with { Y = MathF.Min(Transform.Position.Y, startDragY + dragMaxHeight) };
        return false;
    }

    /// <summary>The drop is judged where it happened, before he is sent home.</summary>
    public override void EndDrag()
    {
        if (controller.IsRopeReady && IsIntersects(ropeTarget) && !level.IsPausing)
        {
            EndDragNoSound();
            controller.Complete();
            return;
        }

        level.Announce(Transform.Position.Y > startDragY + (dragMaxHeight / 2) ? "Slipped" : "PutDown");
        base.EndDrag();
    }
}
