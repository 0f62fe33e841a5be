namespace Tamsel;

/// <summary>Shows the next picture of a list, and after the last the first again.</summary>
public sealed class UnitActionSetSprite : UnitAction
{
    public List<Sprite> sprites = [];
    public int index;

    public override void Execute(Unit unit, Unit? invoker)
    {
        index = (index + 1) % sprites.Count;
        SpriteRenderer picture = Get<SpriteRenderer>()!;
        (picture.Enabled, picture.Sprite) = (true, sprites[index]);
    }
}
