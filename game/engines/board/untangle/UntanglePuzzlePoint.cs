/*
 * Passes a drag on to the puzzle, which restretches this point's threads at each update and judges
 * the whole figure on release.
 */
namespace Tamsel;

/// <summary>A point of an <see cref="UntanglePuzzle"/>.</summary>
public sealed class UntanglePuzzlePoint : DragAndDropUnit
{
    /// <summary>
    /// Must differ between points of one puzzle, since GetPoint returns the first match.
    /// </summary>
    public int id;

    /// <summary>Shown while none of its threads is tangled.</summary>
    public SceneObject? smile;

    public UntanglePuzzlePoint() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public UntanglePuzzle puzzle { get; private set; } = null!;

    public void InitPuzzle(UntanglePuzzle puzzle) => this.puzzle = puzzle;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        // Follows the base call because threads are stretched to the point's current position.
        puzzle.UpdateLine(id);
        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        puzzle.CheckComplete();
    }
}
