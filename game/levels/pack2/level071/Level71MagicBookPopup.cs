namespace Tamsel;

/// <summary>The open book, which shows the lines of both spells.</summary>
public sealed class Level71MagicBookPopup : PopupUnit
{
    /// <param name="index">Does not matter: the book has one double page.</param>
    public void Open(int index) => StartAction(0, this);
}
