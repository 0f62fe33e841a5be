namespace Quorvik.Module;

/// <summary>Has the camera see all of what a scene was designed for: taller screens show more above and below, wider ones more at the
/// sides, or nothing there.</summary>
public sealed class OrthoCameraAspectFitter : SceneComponent
{
    public float baseWidth = 720;
    public float baseHeight = 1280;
    public float pixelPerUnit = 100;

    /// <summary>Whether wider screens stay empty at the sides.</summary>
    public bool setViewportRect;

    /// <summary>Whether the camera looks higher on taller screens, by what a notch covers at the top.</summary>
    public bool isPostionAdjustToSafeArea;

    /// <summary>By how much more than the design the camera sees in height.</summary>
    public float OrthoScale { get; private set; } = 1;

    /// <summary>The size to which levels put the camera back.</summary>
    public float DefaultOrthoGraphicSize { get; private set; }

    /// <summary>Up to where the screen can be seen, as a share of its height.</summary>
    public float ViewPortHeightWithSafeArea { get; private set; } = 1;

    public void AspectFit()
    {
        Camera camera = Get<Camera>()!;
        Vector2 screen = World.ScreenSize;
        float tallness = screen.Y / screen.X / (baseHeight / baseWidth);
        OrthoScale = MathF.Max(1, tallness);
        camera.Size = DefaultOrthoGraphicSize = baseHeight / 2 / pixelPerUnit * OrthoScale;
        if (tallness < 1 && setViewportRect)
        {
            camera.View = new Vector4((1 - tallness) / 2, 0, tallness, 1);
        }
        else if (tallness >= 1 && isPostionAdjustToSafeArea)
        {
            ViewPortHeightWithSafeArea = World.Device.SafeArea.Max.Y;
            Transform.Position = Transform.Position with { Y = camera.Size * (1 - ViewPortHeightWithSafeArea) };
        }
    }

    protected override void CreateStep() => AspectFit();
}
