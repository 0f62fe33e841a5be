/*
 * Passes each stage of a drag on to the puzzle once the base class has done its part, so the
 * puzzle chooses slots by the position the piece has then.
 */
namespace Tamsel;

/// <summary>One piece of a <see cref="ZigsawPuzzle"/>.</summary>
public sealed class ZigsawPiece : DragAndDropUnit
{
    public SpriteRenderer sr = null!;

    /// <summary>Its edge, which an ending may hide.</summary>
    public SceneObject outline = null!;

    private ZigsawPuzzle puzzle = null!;

    public int id { get; private set; }

    /// <summary>
    /// Must run before any drag, as the handlers use puzzle unchecked. Slots compare this id with
    /// their boardId, so shuffling the pieces does not matter.
    /// </summary>
    public void InitPiece(ZigsawPuzzle puzzle, int id)
    {
        Init(GameController.Instance.level);
        (this.puzzle, this.id, sr.Sprite) = (puzzle, id, puzzle.pieceImages[id]);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        puzzle.StartDrag(this);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        puzzle.UpdateDrag(this);
        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        puzzle.EndDrag(this);
    }
}
