namespace Corvane;

/// <summary>A switch, which is on while somebody stands on it, or the trap of the same colour, whose spikes are out while it is not.</summary>
public sealed class OneStrokeMazeSwitch : OneStrokeMazeItem
{
    public SpriteRenderer ImageOn = null!;
    public SpriteRenderer ImageOff = null!;
    public List<Sprite> ImageOnSprites = [];
    public List<Sprite> ImageOffSprites = [];

    public bool IsOn => ImageOn.Object.Active;

    public override void Init(Cell pos, int typeId)
    {
        base.Init(pos, typeId);
        (ImageOn.Sprite, ImageOff.Sprite) = (ImageOnSprites[typeId], ImageOffSprites[typeId]);
    }

    public void SetOn(bool on) => (ImageOn.Object.Active, ImageOff.Object.Active) = (on, !on);

    public override void FromHistory(OneStrokeMazeHistoryNode node)
    {
        base.FromHistory(node);
        SetOn(node.val == 1);
    }
}
