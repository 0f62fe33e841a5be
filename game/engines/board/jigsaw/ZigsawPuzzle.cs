namespace Tamsel;

/// <summary>A jigsaw of square pieces. Below it lie a <see cref="ZigsawBoard"/> for each slot and at least one <see cref="ZigsawPiece"/> with
/// FixedOrder, of which the others are copies; level 183 shows it. Its tileSize counts pixels of the art, not units. The scene may answer
/// Pieced (<see cref="PuzzleShow"/>), when the picture is whole, and Muddled, when all slots are full and it is not.</summary>
public class ZigsawPuzzle : GameBoard
{
    /// <summary>The picture of each piece, by its id.</summary>
    public List<Sprite> pieceImages = [];
    public List<ZigsawPiece> pieces = [];

    /// <summary>The tray in which the pieces are scattered, in the same way for the same seed.</summary>
    public BoxCollider handPiecesRange = null!;
    public int seed;

    private const int OrdersInPiece = 5;

    /// <summary>How near a piece must come to a slot, as a share of its width.</summary>
    private const float SnapReach = 0.8f;

    private ZigsawBoard? selectBoard;

    public List<ZigsawBoard> boards { get; private set; } = [];

    public bool CheckComplete => boards.TrueForAll(slot => slot.boardId == slot.pieceId);

    private float PieceWidth => tileSize.X * 0.01f;

    public void StartDrag(ZigsawPiece piece)
    {
        GameController.Instance.SortSprites(piece.Object, Math.Max(Common.DRAGGING_SPRITE_ORDER, OrdersInPiece * pieces.Count));
        selectBoard = null;
        boards.Find(slot => slot.pieceId == piece.id)?.pieceId = -1;
    }

    public void UpdateDrag(ZigsawPiece piece)
    {
        (ZigsawBoard? nearest, float least) = (null, float.MaxValue);
        foreach (ZigsawBoard slot in boards)
        {
            float distance = Vector3.Distance(slot.Transform.Position, piece.Transform.Position);
            if (distance < least && distance <= PieceWidth * SnapReach)
            {
                (nearest, least) = (slot, distance);
            }
        }

        if (nearest != selectBoard)
        {
            selectBoard?.ShowHighlight(false);
            nearest?.ShowHighlight(true);
            selectBoard = nearest;
        }
    }

    public void EndDrag(ZigsawPiece piece)
    {
        foreach ((int index, ZigsawPiece each) in pieces.OrderBy(each => each.sr.Order).Index())
        {
            GameController.Instance.SortSprites(each.Object, OrdersInPiece * index);
        }

        selectBoard?.ShowHighlight(false);
        if (selectBoard is not { pieceId: < 0 } || level.IsPausing) // a dialog takes the piece out of the hand: that is no move
        {
            piece.Uncover(pieces);
            return;
        }

        (selectBoard.pieceId, piece.Transform.Position) = (piece.id, selectBoard.Transform.Position);
        level.PlaySound("Switch3");
        if (CheckComplete)
        {
            Complete();
        }
        else if (boards.TrueForAll(slot => slot.pieceId >= 0))
        {
            level.Announce("Muddled");
        }
    }

    protected virtual void Complete() => level.CompleteAfter("Pieced");

    protected override void StartStep()
    {
        boards = Object.GetAllBelow<ZigsawBoard>();
        for (int id = 0; id < gridSize.X * gridSize.Y; id++)
        {
            if (id >= pieces.Count)
            {
                pieces.Add(pieces[0].Object.Clone().Get<ZigsawPiece>()!);
            }

            pieces[id].InitPiece(this, id);
        }

        RandomEx random = new(seed);
        random.Shuffle(pieces);
        (Bounds tray, float margin) = (handPiecesRange.Bounds, PieceWidth / 2);
        foreach ((int index, ZigsawPiece piece) in pieces.Index())
        {
            GameController.Instance.SortSprites(piece.Object, OrdersInPiece * index);
            piece.Transform.Position = new Vector3(random.Range(tray.Min.X + margin, tray.Max.X - margin), random.Range(tray.Min.Y + margin, tray.Max.Y - margin), 0);
        }
    }
}
