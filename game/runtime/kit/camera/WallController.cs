namespace Tamsel;

/// <summary>Puts two walls beside the screen, however wide that is.</summary>
public sealed class WallController : SceneComponent
{
    public SpriteRenderer WallL = null!;
    public SpriteRenderer WallR = null!;

    /// <summary>Moves a wall, which is as thick as it is scaled, against the left (-1) or right (1) edge of the screen.</summary>
    public static void Place(Transform wall, int side) =>
        wall.Position = new(side * (GameController.Instance.ScreenBounds().Extents.X + (wall.LocalScale.X / 2)), wall.Position.Y, 0);

    protected override void StartStep()
    {
        Place(WallL.Transform, -1);
        Place(WallR.Transform, 1);
    }
}
