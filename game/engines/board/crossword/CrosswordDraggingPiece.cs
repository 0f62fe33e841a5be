/*
 * Carries one word under the finger, while the board picks the slot and judges the fit. Lifting
 * the word empties its slot, each move lights the slot beneath, and the drop returns whether the
 * word now has one.
 */
namespace Tamsel;

/// <summary>A word of a <see cref="CrosswordBoard"/>, ready written across or down. Its children are its letters.</summary>
public sealed class CrosswordDraggingPiece : StripUnit
{
    public CrosswordBoard board = null!;

    private List<CrosswordPiece> pieces = [];

    public List<int> letters { get; private set; } = [];

    public int NumLetters => letters.Count;

    /// <summary>The slot that it lies in.</summary>
    public CrosswordAnswers? MyAnswer { get; set; }

    protected override int DragOrder => Common.DRAGGING_SPRITE_ORDER;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        ShowFrames(true);
        // The board refills its cells from the other words, so this word's old letters cannot
        // clash with its new place.
        board.StartDragPiece(this);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        board.CheckDropPiece(this);
        return false;
    }

    protected override bool Drop()
    {
        bool isPlaced = board.EndDragPiece(this);
        ShowFrames(!isPlaced);
        return isPlaced;
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        pieces = CellsBelow<CrosswordPiece>();
        // The board pairs these with a slot's cells by index, so they must follow the same reading
        // order.
        letters = pieces.ConvertAll(piece => piece.LetterId);
        ShowFrames(true);
    }

    protected override void StartStep()
    {
        base.StartStep();
        dragScale = board.Transform.LocalScale;
    }

    private void ShowFrames(bool isShown) => pieces.ForEach(piece => piece.frame.Enabled = isShown);
}
