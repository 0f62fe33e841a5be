namespace Tamsel;

/// <summary>Takes the view back to the whole barn for the ending, from wherever the player has zoomed to.</summary>
public sealed class Level91View : SceneComponent
{
    public PinchZoomController zoom = null!;

    public void ZoomOut(float time)
    {
        Camera camera = World.Camera;
        float from = camera.Size;
        GameController.Instance.TimeAction(time, k => camera.Size = from * MathF.Pow(zoom.orthoSizeRange.Y / from, MathF.Min(k, 1)));
    }
}
