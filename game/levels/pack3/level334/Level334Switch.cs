namespace Tamsel;

/// <summary>A pedestal for one figure, whose feet come to where this stands.</summary>
public sealed class Level334Switch : SceneComponent
{
    public SpriteRenderer sr = null!;

    /// <summary>Empty, and with somebody on it.</summary>
    public List<Sprite> sprites = [];

    /// <summary>Where a figure may be dropped.</summary>
    public BoxCollider col = null!;

    public Level334Unit? unit { get; private set; }

    public void SetUnit(Level334Unit unit) => (this.unit, sr.Sprite) = (unit, sprites[1]);

    public void RemoveUnit() => (unit, sr.Sprite) = (null, sprites[0]);
}
