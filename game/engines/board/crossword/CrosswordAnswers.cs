namespace Tamsel;

/// <summary>The place for one word on a <see cref="CrosswordBoard"/>, with its cells in reading order.</summary>
public sealed record CrosswordAnswers(int id, List<CrosswordPiece> pieces)
{
    public int NumPiece => pieces.Count;
}
