namespace Tamsel;

/// <summary>The pieces that every <see cref="TacticsBoard"/> is made of. They come with the template of that name.</summary>
public sealed class TacticsBoardLook : SceneComponent
{
    public TacticsFloor floorTemplate = null!;

    /// <summary>A rock.</summary>
    public SceneObject obstacleTemplate = null!;

    /// <summary>Frames the tile on which a carried friend would land.</summary>
    public SceneObject cursor = null!;

    /// <summary>Is shown in the reserve when a friend is called back.</summary>
    public SceneObject arrivalEffect = null!;

    /// <summary>The fill and the rim of a tile in reach.</summary>
    public List<Color> markerDefaultColor = [];

    /// <summary>The box in which the tiles lie: a plain square, four rails of one unit's length and four corners, all placed around a square
    /// of one unit.</summary>
    public Transform trayBottom = null!;
    public List<Transform> trayRails = [];
    public List<Transform> trayCorners = [];

    public void FitTray(Vector2 span)
    {
        Vector3 stretch = new(span, 1);
        trayBottom.LocalScale = stretch;
        trayCorners.ForEach(corner => corner.LocalPosition *= stretch);
        foreach (Transform rail in trayRails)
        {
            rail.LocalScale *= rail.LocalPosition.X == 0 ? new Vector3(span.X, 1, 1) : new Vector3(1, span.Y, 1);
            rail.LocalPosition *= stretch;
        }
    }
}
