namespace Tamsel;

/// <summary>A card of the hero's program, which is dragged to another place in its row.</summary>
public sealed class RobotPuzzleCommand : DragAndDropOrderUnit
{
    public Type type;

    /// <summary>Its place in the program, from 0.</summary>
    public int Order;

    /// <summary>Shown while the card is carried out.</summary>
    public SceneObject highlight = null!;

    private RobotPuzzleController controller = null!;

    public enum Type
    {
        Right,
        Left,
        Move1,
        Move2,
        Move3,
        Fire,
    }

    /// <summary>The cells that it makes the hero walk.</summary>
    public int Steps => type is >= Type.Move1 and <= Type.Move3 ? type - Type.Move1 + 1 : 0;

    public void Init(RobotPuzzleController controller) => this.controller = controller;

    public void ShowHighlight(bool on) => highlight.Active = on;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        defaultPos = Transform.LocalPosition;
        base.StartDrag(point, offset);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        controller.OnUpdateDrag(this);
        return false;
    }

    public override void EndDrag()
    {
        controller.OnEndDrag(this);
        IsDragging = false;
        GameController.Instance.SortSprites(Object, defaultOrder);
    }
}
