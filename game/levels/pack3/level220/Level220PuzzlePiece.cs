namespace Tamsel;

/// <summary>A loose stone with three grooves.</summary>
public sealed class Level220PuzzlePiece : DragAndDropOrderUnit
{
    public int Num;
    public Level220Puzzle puzzle = null!;
    public SceneObject shadow = null!;
    public AutoBlink autoBlink = null!;

    /// <summary>Its grooves as they begin on the left, from the top, and the row in which each ends on the right: -1 for a broken one.</summary>
    public List<SpriteRenderer> grooves = [];
    public List<int> exits = [];

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        shadow.Active = true;
        autoBlink.Stop();
        puzzle.OnPieceStartDrag(this);
    }

    public override void EndDrag()
    {
        defaultOrder = puzzle.CurrentOrder;
        base.EndDrag();
        if (puzzle.OnPieceEndDrag(this))
        {
            GameController.Instance.SortSprites(Object, 0);
            shadow.Active = false;
            if (!puzzle.IsComplete)
            {
                autoBlink.Play();
            }
        }
        else
        {
            Uncover(puzzle.dropPieces.GetAllBelow<Level220PuzzlePiece>());
        }
    }
}
