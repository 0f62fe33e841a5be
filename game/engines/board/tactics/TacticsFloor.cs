namespace Tamsel;

/// <summary>A tile of a <see cref="TacticsBoard"/>. Its place is its middle.</summary>
public sealed class TacticsFloor : SceneComponent
{
    /// <summary>Glows while the tile is in reach.</summary>
    public SceneObject marker = null!;
    public SpriteRenderer markerFill = null!;
    public SpriteRenderer markerRim = null!;

    /// <summary>Is seen in the place of a missing tile.</summary>
    public SceneObject hole = null!;

    public Cell pos { get; private set; }

    /// <summary>False for a hole.</summary>
    public bool IsFloor { get; private set; }

    public void Init(Cell pos, TacticsBoard board, bool isFloor)
    {
        (this.pos, IsFloor, hole.Active) = (pos, isFloor, !isFloor);
        SpriteRenderer tile = Get<SpriteRenderer>()!;
        (tile.Sprite, tile.Enabled) = (board.floorSprites[World.Decoration.Range(0, board.floorSprites.Count)], isFloor);
        tile.Order -= pos.Y;
        tile.Color = (pos.X + pos.Y) % 2 == 0 ? tile.Color : Color.White;
    }

    public void ShowMarker(bool isShown) => marker.Active = isShown;

    public void SetMarkerColor(Color c1, Color c2) => (markerFill.Color, markerRim.Color) = (c1, c2);
}
