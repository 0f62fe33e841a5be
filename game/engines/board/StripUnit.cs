using Quorvik.Module;

namespace Tamsel;

/// <summary>A row or column of cells that is dragged onto a board in one piece. It waits small beside the board and grows to the board's size
/// in the hand. Its object lies on its first cell: the left or the upper one.</summary>
public abstract class StripUnit : DragAndDropUnit
{
    public bool IsHorizontal;

    /// <summary>Its scale in the hand and on the board.</summary>
    public Vector3 dragScale = Vector3.One;

    private Vector3 defaultScale;
    private Vector3 handPosition;

    /// <summary>By how much it grew when it was picked up. The cell that was taken stays under the finger.</summary>
    private float growth;

    protected StripUnit() => (interaction, FixedOrder) = (Interaction.Drag, true);

    protected abstract int DragOrder { get; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, DragOrder);
        growth = dragScale.X / Transform.LocalScale.X;
        Transform.LocalScale = dragScale;
        GameController.Instance.SoundAndVibration("Select4", Vibration.Mode.Peek);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => base.UpdateDrag(point, offset * growth);

    public override void EndDrag()
    {
        base.EndDrag();
        GameController.Instance.SortSprites(Object, 0);
        if (!Drop())
        {
            (Transform.LocalScale, Transform.Position) = (defaultScale, handPosition);
            PlaySound("Reset");
        }
    }

    /// <summary>Returns whether the board has taken it.</summary>
    protected abstract bool Drop();

    /// <summary>Its cells in reading order.</summary>
    protected List<T> CellsBelow<T>()
        where T : SceneComponent => [.. Object.GetAllBelow<T>(hiddenToo: true)
            .OrderBy(cell => IsHorizontal ? cell.Transform.LocalPosition.X : -cell.Transform.LocalPosition.Y)];

    /// <summary>Fits its collider around those of its cells, and remembers its place beside the board.</summary>
    protected override void CreateStep()
    {
        Box all = CellsBelow<BoxCollider>().Where(cell => cell.Object != Object).Select(AreaOf).Aggregate((a, b) => a | b);
        col ??= Object.Add<BoxCollider>();
        (col.Offset, col.Size, col.Trigger) = (all.Center, all.Size, true);
        (defaultScale, handPosition) = (Transform.LocalScale, Transform.Position);
    }

    private static Box AreaOf(BoxCollider cell)
    {
        Vector2 middle = new(cell.Transform.LocalPosition.X, cell.Transform.LocalPosition.Y);
        return new Box(middle + cell.Area.Min, middle + cell.Area.Max);
    }
}
