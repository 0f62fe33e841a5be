namespace Tamsel;

/// <summary>Puts two walls beside the screen, however wide that is.</summary>
public sealed class WallController : SceneComponent
{
    public SpriteRenderer WallL = null!;
    public SpriteRenderer WallR = null!;

    protected override void StartStep()
    {
        Bounds screen = GameController.Instance.ScreenBounds();
        Place(WallL, screen.Min.X, -1);
        Place(WallR, screen.Max.X, 1);
    }

    private static void Place(SpriteRenderer wall, float edge, int side)
    {
        Transform place = wall.Transform;
        place.Position = new(edge + (side * place.LocalScale.X / 2), place.Position.Y, 0);
    }
}
