namespace Tamsel;

/// <summary>The moves of a <see cref="TrianglePuzzle"/>, as a row of marks that are used up one by one.</summary>
public sealed class TrianglePuzzleCounter : SceneComponent
{
    /// <summary>One mark for each allowed move.</summary>
    public List<SpriteRenderer> points = [];

    /// <summary>The picture of a used mark.</summary>
    public Sprite closeImage = null!;

    /// <summary>The moves made so far.</summary>
    public int CurrentPoint { get; private set; }

    public int MovesLeft => points.Count - CurrentPoint;

    public bool IsDead => MovesLeft <= 0;

    public void DecreasePoint()
    {
        points.ElementAtOrDefault(CurrentPoint)?.Sprite = closeImage;
        CurrentPoint++;
    }
}
