namespace Tamsel;

/// <summary>A picture of a <see cref="SudokuBoard"/>, on a cell or loose. All its pictures share one drawing order, so the scene's order of
/// them holds. Its states are "Default" on a cell, "Clash" while it meets its own kind there, "Loose", "Perched" while it is loose above
/// a cell, "Taken" and "Solved".</summary>
public sealed class SudokuPiece : DragAndDropUnit
{
    public static readonly Cell NoCell = new(-1, -1);

    /// <summary>What marks a given piece.</summary>
    public SceneObject fixedMark = null!;

    /// <summary>The picture that all ids share: the piece's edge, pot or holder.</summary>
    public SpriteRenderer thickness = null!;

    /// <summary>The picture that shows the id.</summary>
    public SpriteRenderer sr = null!;

    public SudokuBoard board { get; private set; } = null!;

    public int id { get; private set; }

    /// <summary>Whether it is given, and cannot be picked up.</summary>
    public bool IsFixed { get; private set; }

    public Cell pos { get; set; } = NoCell;

    public bool IsLoose => pos == NoCell;

    public void InitPiece(int id, SudokuBoard board, bool isFixed)
    {
        Init(board.level);
        (this.id, this.board, IsFixed, IsInactive) = (id, board, isFixed, isFixed);
        sr.Sprite = board.pieceImages[id - 1];
        fixedMark.Active = isFixed;
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetOrder(Common.DRAGGING_SPRITE_ORDER);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        board.DropPiece(this, out _);
    }

    public void SetOrder(int order) => Object.GetAllBelow<Renderer>(hiddenToo: true).ForEach(picture => picture.Order = order);

    /// <summary>A mood that it is in already goes on undisturbed.</summary>
    public void ShowMood(string state)
    {
        if (Get<ClipPlayer>()!.Playing != state)
        {
            PlayAnim(state);
        }
    }
}
