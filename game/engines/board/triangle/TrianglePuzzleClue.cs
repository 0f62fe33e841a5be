namespace Tamsel;

/// <summary>Marks the answer spots of a <see cref="TrianglePuzzle"/> without giving them away: it tells how many lie on one line.</summary>
public sealed class TrianglePuzzleClue : SceneComponent
{
    /// <summary>The spots of its line.</summary>
    public List<TrianglePuzzleGrid> spots = [];

    public Label number = null!;

    /// <summary>Shown while the line holds just so many pieces.</summary>
    public SceneObject lit = null!;

    public void Show(List<TrianglePuzzlePiece> pieces)
    {
        int wanted = spots.Count(spot => spot.IsAnswer);
        number.Text = $"{wanted}";
        lit.Active = pieces.Count(piece => spots.Contains(piece.grid)) == wanted;
    }
}
