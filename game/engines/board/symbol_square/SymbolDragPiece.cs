namespace Tamsel;

/// <summary>A strip of symbols for a <see cref="SymbolGameBoard"/>. Its children are its cells.</summary>
public sealed class SymbolDragPiece : StripUnit
{
    public SymbolGameBoard board = null!;

    public List<SymbolPiece> pieces { get; private set; } = [];

    public int Len => pieces.Count;

    public BoxCollider PieceCol => pieces[0].col;

    /// <summary>The board's cell under its first one, or <see cref="GameBoard.OffBoard"/>.</summary>
    public Cell pos { get; set; } = GameBoard.OffBoard;

    protected override int DragOrder => 200;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        board.StartDragPiece(this);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        board.CheckDropPiece(this);
        return false;
    }

    protected override bool Drop() => board.EndDragPiece(this);

    protected override void CreateStep()
    {
        base.CreateStep();
        pieces = CellsBelow<SymbolPiece>();
    }
}
