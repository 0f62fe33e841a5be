namespace Tamsel;

/// <summary>The line between two buoys that follows the last wave: behind it the sea is empty.</summary>
public sealed class DefenseGameFinalLine : SceneComponent
{
    public SceneObject markerL = null!;
    public SceneObject markerR = null!;
    public LineRenderer line = null!;

    private BonusDefenseGame controller = null!;
    private int row;

    public void Init(BonusDefenseGame controller)
    {
        this.controller = controller;
        Vector3 half = new((controller.gridSize.X * controller.boardSize.X / 2) + 0.5f, 0, 0);
        line.SetPoints(-half, half);
        (markerL.Transform.LocalPosition, markerR.Transform.LocalPosition) = (-half, half);
    }

    /// <summary>Lays it along the upper edge of a row.</summary>
    public void Show(int row)
    {
        StopAllRoutines();
        (this.row, Object.Active) = (row, true);
        Transform.Position = PosToPoint();
    }

    public void Hide() => Object.Active = false;

    public void Move(float time)
    {
        row--;
        (Vector3 from, Vector3 to) = (Transform.Position, PosToPoint());
        StartRoutine(GameController.Instance.CoTimeAction(time, t => Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1))));
    }

    private Vector3 PosToPoint() => new(0, controller.PosToPoint(new Cell(0, row)).Y + (controller.gridSize.Y / 2), 0);
}
