namespace Tamsel;

/// <summary>Sums of pictures, whose gaps are filled with cards. Slots and pieces lie anywhere below it; pieces must not go back to their start.
/// A result must be exact, the other cards of a sum may lie in any order. Through <see cref="PuzzleShow"/> it announces "Placed", "Solved", and
/// for a full board with a mistake "Wrong" with the questionId of the first wrong sum, such as "Wrong2".</summary>
public sealed class IllustSumPuzzle : SceneComponent
{
    public DoorPuzzle? doorPuzzle;

    private List<IllustSumPuzzleSlot> slots = [];
    private int order;

    public List<IllustSumPuzzlePiece> pieces { get; private set; } = [];

    /// <summary>The drawing order for the next card that is taken, so that it lies on top.</summary>
    public int NextOrder() => order = (order + 10) % 9000;

    public void StartDrag(IllustSumPuzzlePiece piece) => slots.Find(slot => slot.piece == piece)?.piece = null;

    /// <summary>Puts the piece into the nearest free slot, if it touches that one.</summary>
    public bool EndDrag(IllustSumPuzzlePiece piece)
    {
        IllustSumPuzzleSlot? nearest = slots.Where(slot => slot.piece is null)
            .MinBy(slot => Vector3.DistanceSquared(slot.Transform.Position, piece.Transform.Position));
        if (nearest is null || !piece.IsIntersects(nearest.col))
        {
            return false;
        }

        piece.SetSlot(nearest);
        SoundManager.Instance.PlaySE("Switch3");
        if (!CheckComplete())
        {
            piece.level.Announce(slots.TrueForAll(slot => slot.piece is not null) ? $"Wrong{FirstWrongSlot()!.questionId}" : "Placed");
        }
        else if (doorPuzzle is not null)
        {
            SoundManager.Instance.PlaySE("Solved2");
            piece.level.Announce("Solved");
            doorPuzzle.Complete(1);
        }

        return true;
    }

    public bool CheckComplete() => FirstWrongSlot() is null;

    protected override void StartStep()
    {
        pieces = Object.GetAllBelow<IllustSumPuzzlePiece>();
        slots = Object.GetAllBelow<IllustSumPuzzleSlot>();
        pieces.ForEach(piece => piece.contoller = this);
        slots.ForEach(slot => slot.piece?.SetSlot(slot));
    }

    /// <summary>Each card claims one slot of its sum that asks for it, so a sum may ask for the same picture twice.</summary>
    private IllustSumPuzzleSlot? FirstWrongSlot()
    {
        slots.ForEach(slot => slot.AnswerCheck = false);
        foreach (IllustSumPuzzleSlot slot in slots)
        {
            IllustSumPuzzleSlot? claimed = slots.Find(other =>
                other.questionId == slot.questionId && other.answerId == slot.piece?.id && !other.AnswerCheck);
            if (claimed is null || (slot.isAnswer && slot.piece!.id != slot.answerId))
            {
                return slot;
            }

            claimed.AnswerCheck = true;
        }

        return null;
    }
}
