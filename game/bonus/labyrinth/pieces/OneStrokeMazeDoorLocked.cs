namespace Corvane;

/// <summary>A goal that cares nothing for gems. Its padlock has the colour of its key.</summary>
public sealed class OneStrokeMazeDoorLocked : OneStrokeMazeDoor
{
    public SpriteRenderer lockIcon = null!;
    public List<Sprite> sprites = [];

    public override void Init(Cell pos, int typeId)
    {
        base.Init(pos, typeId);
        lockIcon.Sprite = sprites[typeId];
    }
}
