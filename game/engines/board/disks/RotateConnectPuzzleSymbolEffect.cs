namespace Tamsel;

/// <summary>The flash of a symbol that has just met its like. Each is a copy, and is gone after its state "Show".</summary>
public sealed class RotateConnectPuzzleSymbolEffect : SceneComponent
{
    public SpriteRenderer sr = null!;
    public SimpleAnimationController anim = null!;

    public void Show(Sprite sprite, RotateConnectPuzzle puzzle)
    {
        puzzle.AddEffect(this);
        Object.Active = true;
        sr.Sprite = sprite;
        anim.PlayAnim("Show", () => puzzle.RemoveEffect(this));
    }
}
