using System.Numerics;
using Platform.Draw;

namespace Platform.UI;

/// <summary>Holds controls. All below it is measured on a screen that is 1280 pixels high, where pictures appear at half their pixels.
/// It covers the screen, or what a camera sees, or it hangs in the scene.</summary>
public sealed class Canvas : Group
{
    /// <summary>So many of its pixels make a unit of the world.</summary>
    public const float PixelsPerUnit = 50;
    public const float Height = 1280;

    /// <summary>Whether it hangs in the scene, among the sprites.</summary>
    public bool world;

    /// <summary>The camera that draws it, among the sprites. Without one it lies over everything.</summary>
    public Camera? camera;

    /// <summary>Whether that is the camera of the game, which a level's file cannot point at: camera="Main".</summary>
    public bool hasMainCamera;

    /// <summary>Its controls stand before a new camera at once.</summary>
    public Camera? Camera
    {
        get => hasMainCamera ? World.Camera : camera;
        set
        {
            (camera, hasMainCamera) = (value, false);
            Fit();
        }
    }

    /// <summary>Whether it covers the finished picture.</summary>
    internal bool IsOnScreen => !world && !hasMainCamera && camera == null && !IsNested;

    internal bool IsNested => Object.Parent?.GetAbove<Canvas>() is not null;

    /// <summary>Takes the size of what it covers.</summary>
    internal void Fit()
    {
        if (world || IsNested)
        {
            Transform.Frame = null;
            return;
        }

        Vector2 screen = World.ScreenSize;
        float scale = screen.Y / Height;
        Matrix4x4 frame = Matrix4x4.CreateScale(scale, scale, 1) * Matrix4x4.CreateTranslation(screen.X / 2, screen.Y / 2, 0);
        Camera? eye = Camera;
        if (eye != null)
        {
            screen *= new Vector2(eye.View.Z, eye.View.W);
            scale = 2 * eye.Size / Height;
            frame = Matrix4x4.CreateScale(scale, scale, 1) * eye.Transform.Matrix;
        }

        Transform.Frame = frame;
        Transform.Area.SizeDelta = new Vector2(Height * screen.X / screen.Y, Height);
    }

    protected override void CreateStep() => Fit();

    protected internal override void LateFrameStep() => Fit();
}
