namespace Tamsel;

/// <summary>A piece of a <see cref="TrianglePuzzle"/>. Its <see cref="DragAndDropUnit.IsBackToPosition"/> stays off: the puzzle decides where
/// it lands.</summary>
public sealed class TrianglePuzzlePiece : DragAndDropOrderUnit
{
    /// <summary>The spot it stands on.</summary>
    public TrianglePuzzleGrid grid { get; private set; } = null!;

    public TrianglePuzzle puzzle { get; private set; } = null!;

    public void InitGame(TrianglePuzzle puzzle) => this.puzzle = puzzle;

    public void FixGrid(TrianglePuzzleGrid grid) => (this.grid, Transform.Position) = (grid, grid.Transform.Position);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        defaultPos = Transform.LocalPosition;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        PlayAnimIfAny("Default");
        bool moved = !level.IsPausing && puzzle.OnDropPiece(this); // a dialog that opens in the middle of a drag costs no move
        if (!moved)
        {
            BackToDefaultPosition();
        }

        level.PlaySound(moved ? "Switch" : "Reset");
    }
}
