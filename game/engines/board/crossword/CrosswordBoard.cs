using Quorvik.Module;

namespace Tamsel;

/// <summary>A crossword whose words are ready: the player drags each into a slot of its direction and length, where it must agree with the
/// words that cross it. It cannot be lost; the level watches <see cref="IsComplete"/>.
/// <para>A scene lays out <c>CrosswordCell</c>s below it as a board. Every run of two or more cells is a slot. The words are
/// <see cref="CrosswordDraggingPiece"/>s outside its object, each a board of such cells with their letters.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Placed", "Clash" for a word that disagrees with another, and "NoSlot" for one dropped
/// where nothing has its length and direction. Level 144 is an example.</para></summary>
public sealed class CrosswordBoard : SceneComponent
{
    /// <summary>The light of a slot that the dragged word fits, and of one that it does not.</summary>
    public Color okColor;
    public Color ngColor;

    public List<CrosswordDraggingPiece> draggingPieces = [];

    private CrosswordAnswers? selectedAnswer;
    private List<CrosswordAnswers> horizontalAnswers = [];
    private List<CrosswordAnswers> verticalAnswers = [];

    public List<CrosswordPiece> pieces { get; private set; } = [];

    public bool IsComplete { get; private set; }

    // Finger: from the place of a word to a slot.

    public void CheckDropPiece(CrosswordDraggingPiece dp) => Select(SlotUnder(dp), dp);

    /// <summary>Returns whether the word lies in a slot now. A dialog that takes it out of the hand makes no move.</summary>
    public bool EndDragPiece(CrosswordDraggingPiece dp)
    {
        CrosswordAnswers? slot = dp.level.IsPausing ? null : SlotUnder(dp);
        if (slot is not null && CheckEnablePuton(dp, slot))
        {
            dp.MyAnswer = slot;
            UpdateBoard();
            IsComplete |= CheckComplete();
        }

        ShowDrop(dp, slot);
        return dp.MyAnswer is not null;
    }

    /// <summary>Of the slots of its direction and length that the word touches, the one most nearly in line with it.</summary>
    private CrosswordAnswers? SlotUnder(CrosswordDraggingPiece dp)
    {
        (CrosswordAnswers? found, float nearest) = (null, float.MaxValue);
        foreach (CrosswordAnswers slot in dp.IsHorizontal ? horizontalAnswers : verticalAnswers)
        {
            Vector3 way = slot.pieces[0].Transform.Position - dp.Transform.Position;
            float distance = MathF.Abs(dp.IsHorizontal ? way.Y : way.X);
            if (slot.NumPiece == dp.NumLetters && distance < nearest && Touches(dp, slot.pieces))
            {
                (found, nearest) = (slot, distance);
            }
        }

        return found;
    }

    private static bool Touches(Unit word, List<CrosswordPiece> cells) => cells.Exists(cell => word.IsIntersects(cell.col));

    // Rules: slots and letters only.

    public void StartDragPiece(CrosswordDraggingPiece dp)
    {
        dp.MyAnswer = null;
        UpdateBoard();
    }

    public void UpdateBoard()
    {
        pieces.ForEach(cell => cell.LetterId = CrosswordPiece.NoLetter);
        foreach (CrosswordDraggingPiece word in draggingPieces)
        {
            foreach ((CrosswordPiece cell, int letter) in (word.MyAnswer?.pieces ?? []).Zip(word.letters))
            {
                cell.LetterId = letter;
            }
        }
    }

    public static bool CheckEnablePuton(CrosswordDraggingPiece dp, CrosswordAnswers a) =>
        a.NumPiece == dp.NumLetters && a.pieces.Zip(dp.letters).All(pair => pair.First.LetterId < 0 || pair.First.LetterId == pair.Second);

    public bool CheckComplete() => pieces.TrueForAll(cell => cell.LetterId >= 0);

    protected override void CreateStep()
    {
        pieces = Object.GetAllBelow<CrosswordPiece>(hiddenToo: true);
        pieces.ForEach(cell => cell.HideLetter());
        horizontalAnswers = FindSlots(new Cell(1, 0), (cell, id) => cell.hid = id);
        verticalAnswers = FindSlots(new Cell(0, -1), (cell, id) => cell.vid = id);
    }

    private List<CrosswordAnswers> FindSlots(Cell step, Action<CrosswordPiece, int> mark)
    {
        Dictionary<Cell, CrosswordPiece> cells = pieces.ToDictionary(cell => cell.pos);
        List<CrosswordAnswers> slots = [];
        foreach (Cell first in cells.Keys.Where(pos => !cells.ContainsKey(pos - step) && cells.ContainsKey(pos + step)))
        {
            slots.Add(new CrosswordAnswers(slots.Count + 1, []));
            for (Cell pos = first; cells.TryGetValue(pos, out CrosswordPiece? cell); pos += step)
            {
                slots[^1].pieces.Add(cell);
                mark(cell, slots.Count);
            }
        }

        return slots;
    }

    // View: lights, sounds and the cast.

    private void Select(CrosswordAnswers? slot, CrosswordDraggingPiece dp)
    {
        if (slot != selectedAnswer)
        {
            selectedAnswer?.pieces.ForEach(cell => cell.EndHighlight());
            selectedAnswer = slot;
            foreach (CrosswordPiece cell in slot?.pieces ?? [])
            {
                cell.StartHighlight(CheckEnablePuton(dp, slot!) ? okColor : ngColor);
            }
        }
    }

    private void ShowDrop(CrosswordDraggingPiece dp, CrosswordAnswers? slot)
    {
        Select(null, dp);
        if (dp.MyAnswer is not null)
        {
            dp.Transform.Position = dp.MyAnswer.pieces[0].Transform.Position;
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
            dp.level.Announce("Placed");
        }
        else if (!dp.level.IsPausing && Touches(dp, pieces))
        {
            dp.level.Announce(slot is null ? "NoSlot" : "Clash");
        }

        if (IsComplete)
        {
            dp.level.SetInputState(false);
        }
    }
}
