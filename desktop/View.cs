using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Motion;
using Platform.Scene;
using SkiaSharp;

namespace Desktop;

/// <summary>What the window shows: the stage with the world on it, the curtain before it, and cloth at both sides where there is room.</summary>
internal sealed class View : IDisposable
{
    public const float ArtHeight = 2560;

    /// <summary>While a window is being resized its pictures are only stretched. Then they are drawn anew.</summary>
    private const int FramesToSettle = 20;

    /// <summary>A picture that stands still is asked only so often whether it still does.</summary>
    private const int FramesPerLook = 2;

    private readonly Window window;
    private readonly World world;
    private readonly Painter painter = new();
    private readonly SKPaint ink = new() { IsAntialias = true, IsStroke = true };
    private readonly SKNoDrawCanvas blind = new(short.MaxValue, short.MaxValue);
    private World? curtain;
    private World? sides;
    private int calmFrames;
    private int stillFrames;
    private int shown;

    /// <summary>The fingerprint of the picture in the window, once it has been the same twice.</summary>
    private int? still;

    public View(Window window, World world, SceneObject curtain)
    {
        (this.window, this.world) = (window, world);
        this.curtain = Show(curtain);
        Fit();
        world.Content.PixelDensity = world.ScreenSize.Y / ArtHeight; // fine displays have more pixels than the place of the window tells
    }

    /// <summary>Shows also the finger that is usually seen as the pointer.</summary>
    public bool ShowsAllFingers { get; set; }

    public void DrawIcon()
    {
        const int Size = 128;
        World icon = Show(world.Content.Load("Icon"));
        icon.ScreenSize = new(Size, Size);
        using SKBitmap bitmap = new(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul);
        using SKCanvas canvas = new(bitmap);
        painter.Draw(icon, canvas);
        window.SetIcon(bitmap);
    }

    /// <summary>A graphics card takes its time when it sees something first, so it sees one of everything behind the curtain.</summary>
    public void WarmUp()
    {
        if (window.Screen is CardScreen)
        {
            World all = Show(world.Content.Load("WarmUp"));
            all.ScreenSize = world.ScreenSize;
            painter.Draw(all, window.Screen.Begin(window.Size));
            Draw();
        }
    }

    public void OpenCurtain() => curtain?.Find<ClipPlayer>()!.Play("Open");

    /// <summary>Before each frame of the world.</summary>
    public void Step()
    {
        Fit();
        curtain?.Frame();
        if (curtain?.Find<ClipPlayer>() is { Playing: "Open", Progress: >= 1 })
        {
            curtain = null;
        }
    }

    /// <summary>The system has lost the picture, so the next one is drawn even if nothing has changed.</summary>
    public void Forget() => still = null;

    /// <summary>Draws and shows the picture, unless the window has it already: then it is false.</summary>
    public bool Draw()
    {
        if (still is not null && (++stillFrames % FramesPerLook != 0 || Paint(blind) == still))
        {
            return false;
        }

        int fingerprint = Paint(window.Screen.Begin(window.Size));
        window.Screen.Show();
        (still, shown) = (fingerprint == shown ? Paint(blind) : null, fingerprint);
        return true;
    }

    public void Dispose()
    {
        painter.Dispose();
        ink.Dispose();
        blind.Dispose();
    }

    /// <summary>Returns the fingerprint of the picture.</summary>
    private int Paint(SKCanvas canvas)
    {
        SKSizeI size = window.Size;
        SKRectI stage = window.Stage;
        if (stage.Size != size)
        {
            sides ??= Show(world.Content.Load("Sides"));
            sides.ScreenSize = new(size.Width, size.Height);
            painter.Draw(sides, canvas);
        }

        canvas.Save();
        canvas.Translate(stage.Left, stage.Top);
        painter.Draw(world, canvas);
        DrawFingers(canvas);
        if (curtain is not null)
        {
            curtain.ScreenSize = world.ScreenSize;
            painter.Draw(curtain, canvas);
        }

        canvas.Restore();
        int fingerprint = painter.TakeFingerprint();
        for (int i = 0; i < world.Device.Touches.Count; i++)
        {
            fingerprint = HashCode.Combine(fingerprint, world.Device.Touches[i]);
        }

        return fingerprint;
    }

    private World Show(SceneObject scene)
    {
        World shown = new(world.Content);
        shown.Add(scene);
        shown.Frame();
        return shown;
    }

    private void Fit()
    {
        Vector2 size = new(window.Stage.Width, window.Stage.Height);
        calmFrames = size == world.ScreenSize ? calmFrames + 1 : 0;
        world.ScreenSize = size;
        if (calmFrames == FramesToSettle && world.Content.PixelDensity != size.Y / ArtHeight)
        {
            world.Content.PixelDensity = size.Y / ArtHeight;
            GC.Collect(); // it does not know how large the pictures of the last size are
        }
    }

    /// <summary>Shows the fingers that are elsewhere than the pointer.</summary>
    private void DrawFingers(SKCanvas canvas)
    {
        float size = world.ScreenSize.Y / 50;
        for (int i = 0; i < world.Device.Touches.Count; i++)
        {
            Touch touch = world.Device.Touches[i];
            if (ShowsAllFingers || world.Device.Mouse.IsElsewhere(touch))
            {
                SKPoint middle = new(touch.Position.X, world.ScreenSize.Y - touch.Position.Y);
                (ink.Color, ink.StrokeWidth) = (new SKColor(0x2A, 0x1B, 0x3D), size * 0.5f);
                canvas.DrawCircle(middle, size, ink);
                (ink.Color, ink.StrokeWidth) = (new SKColor(0xFF, 0xF6, 0xE3), size * 0.2f);
                canvas.DrawCircle(middle, size, ink);
            }
        }
    }
}
