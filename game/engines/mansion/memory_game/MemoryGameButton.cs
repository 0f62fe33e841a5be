namespace Tamsel;

/// <summary>A key of the memory game. It belongs to the lamp with the same id.</summary>
public sealed class MemoryGameButton : SceneComponent
{
    public int id;
    public BoxCollider col = null!;
    public SpriteRenderer sr = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    public bool IsButtonOn { get; private set; }

    public void ButtonOn(bool on) => (IsButtonOn, sr.Sprite) = (on, on ? spriteOn : spriteOff);
}
