namespace Tamsel;

/// <summary>An arrow that flies as far as the camera can see, and a little farther.</summary>
public class Arrow2 : Arrow
{
    protected override void StartStep()
    {
        float height = 1.2f * World.Camera.Size;
        screenRect = new Vector2(height * World.ScreenSize.X / World.ScreenSize.Y, height);
    }
}
