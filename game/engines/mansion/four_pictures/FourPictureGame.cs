namespace Tamsel;

/// <summary>A door puzzle of tiles that are swapped and handles that slide between stops; all four lists are equally long. After a move that
/// does not solve it, it announces "Swapped" or "Slid", or "TilesRight" when a swap leaves only handles wrong.</summary>
public sealed class FourPictureGame : SceneComponent
{
    public List<FourPictureSymbol> symbols = [];
    public List<FourPictureGameHandle> handles = [];
    public List<int> AnswerSymbolPos = [];
    public List<int> AnswerHandleIndex = [];

    /// <summary>A copy that is only looked at has none.</summary>
    public DoorPuzzle? doorPuzzle;

    public bool AreSymbolsRight => symbols.Select(symbol => symbol.Pos).SequenceEqual(AnswerSymbolPos);

    public bool IsComplete() => AreSymbolsRight && handles.Select(handle => handle.CurrentIndex).SequenceEqual(AnswerHandleIndex);

    public bool CheckComplete()
    {
        bool isComplete = IsComplete();
        if (isComplete)
        {
            SoundManager.Instance.PlaySE("Solved2");
            doorPuzzle?.Complete(1);
        }

        return isComplete;
    }

    /// <summary>Swaps the dragged tile with the one it is dropped on. Of two, that is the earlier in the list.</summary>
    public bool CheckSwapSymbol(FourPictureSymbol symbol)
    {
        if (symbols.Find(other => other != symbol && symbol.IsIntersects(other.col!)) is not { } partner)
        {
            return false;
        }

        (symbol.Transform.LocalPosition, partner.Transform.LocalPosition) = (partner.Transform.LocalPosition, symbol.defaultPos);
        (symbol.Pos, partner.Pos) = (partner.Pos, symbol.Pos);
        return true;
    }

    /// <summary>Looks like the other one from now on. Only the places are copied.</summary>
    public void CopyState(FourPictureGame other)
    {
        for (int i = 0; i < symbols.Count; i++)
        {
            symbols[i].Transform.LocalPosition = other.symbols[i].Transform.LocalPosition;
            handles[i].Transform.LocalPosition = other.handles[i].Transform.LocalPosition;
        }
    }
}
