namespace Tamsel;

/// <summary>Takes the view back to the whole barn for the ending, from wherever the player has zoomed to. On the way in, the stalks that are
/// meant for afar fade out.</summary>
public sealed class Level91View : SceneComponent
{
    /// <summary>The size of the camera at which nothing is left of the far straw; at twice that all of it is there.</summary>
    private const float NearSize = 2;

    public PinchZoomController zoom = null!;
    public SpriteRenderer farStraw = null!;

    public void ZoomOut(float time)
    {
        Camera camera = World.Camera;
        float from = camera.Size;
        GameController.Instance.TimeAction(time, k => camera.Size = from * MathF.Pow(zoom.orthoSizeRange.Y / from, MathF.Min(k, 1)));
    }

    protected override void FrameStep()
    {
        float share = Math.Clamp((World.Camera.Size / NearSize) - 1, 0, 1);
        (farStraw.Enabled, farStraw.Color) = (share > 0, farStraw.Color with { A = share });
    }
}
