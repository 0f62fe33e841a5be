namespace Tamsel;

/// <summary>The target beside a line of a <see cref="SpSumPuzzle"/>.</summary>
public sealed class SpSumPuzzleSum : SumPuzzleSumView
{
    /// <summary>Shows the number.</summary>
    public SpriteRenderer image = null!;

    public void Init(Sprite picture)
    {
        image.Sprite = picture;
        UpdateView(false);
    }

    protected override void StartStep()
    {
    }
}
