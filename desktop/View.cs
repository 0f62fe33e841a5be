using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Motion;
using Platform.Scene;
using SkiaSharp;

namespace Desktop;

/// <summary>What the window shows: the stage with the world on it, the curtain before it, and the house around it where there is room.</summary>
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
    private readonly House house;
    private readonly LeaningCard card = new();
    private readonly SKNoDrawCanvas blind = new(short.MaxValue, short.MaxValue);
    private World? curtain;
    private bool isHouseShown;
    private int calmFrames;
    private int stillFrames;
    private int shown;

    /// <summary>The fingerprint of the picture in the window, once it has been the same twice.</summary>
    private int? still;

    public View(Window window, World world, SceneObject curtain, SceneObject house)
    {
        (this.window, this.world) = (window, world);
        this.curtain = Show(curtain);
        this.house = new House(Show(house));
        Lean = new Lean(world);
        Gloves = new Gloves(world, Lean);
        Fit();
        world.Content.PixelDensity = world.ScreenSize.Y / ArtHeight; // fine displays have more pixels than the place of the window tells
    }

    public Lean Lean { get; }

    public Gloves Gloves { get; }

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

    /// <summary>Hangs the curtain into the window that has just appeared: some systems keep nothing of what was drawn before. A graphics card
    /// takes its time when it sees something first, so it sees one of everything behind the curtain.</summary>
    public void WarmUp()
    {
        if (window.Screen is CardScreen)
        {
            World all = Show(world.Content.Load("WarmUp"));
            all.ScreenSize = world.ScreenSize;
            painter.Draw(all, window.Screen.Begin(window.Size));
        }

        Forget();
        Draw();
    }

    public void OpenCurtain() => curtain?.Find<ClipPlayer>()!.Play("Open");

    /// <summary>Before each frame of the world.</summary>
    public void Step()
    {
        Fit();
        Lean.Step();
        curtain?.Frame();
        if (curtain?.Find<ClipPlayer>() is { Playing: "Open", Progress: >= 1 })
        {
            curtain = null;
        }
    }

    /// <summary>The system has lost the picture, so the next one is drawn even if nothing has changed.</summary>
    public void Forget() => (still, isHouseShown) = (null, false);

    /// <summary>Draws and shows the picture, unless the window has it already: then it is false.</summary>
    public bool Draw()
    {
        if (still is not null && (++stillFrames % FramesPerLook != 0 || Paint(blind) == still))
        {
            return false;
        }

        (SKSizeI size, SKRectI stage, Matrix3x2 place) = (window.Size, window.Stage, Lean.Place);
        SKCanvas canvas = window.Screen.Begin(size);

        // The processor's pixels stay from picture to picture, so it paints and shows only the stage.
        SKRectI changed = isHouseShown && window.Screen is PlainScreen && house.Fits(size) ? stage : SKRectI.Create(size);
        canvas.Save();
        canvas.ClipRect(changed);
        if (changed != stage || !place.IsIdentity)
        {
            house.Draw(canvas, size);
        }

        canvas.ClipRect(stage);
        canvas.Translate(stage.Left, stage.Top);
        int fingerprint = Paint(place.IsIdentity ? canvas : card.Begin(canvas, stage.Size));
        if (!place.IsIdentity)
        {
            card.Draw(canvas, place);
        }

        canvas.Restore();
        window.Screen.Show(changed);
        isHouseShown = stage.Size != size;
        (still, shown) = (fingerprint == shown ? Paint(blind) : null, fingerprint);
        return true;
    }

    public void Dispose()
    {
        painter.Dispose();
        house.Dispose();
        card.Dispose();
        blind.Dispose();
    }

    /// <summary>Paints the stage upright, and returns the fingerprint of all that the window shows.</summary>
    private int Paint(SKCanvas canvas)
    {
        painter.Draw(world, canvas);
        if (Gloves.PutOn())
        {
            painter.Draw(Gloves.Scene, canvas);
        }

        if (curtain is not null)
        {
            curtain.ScreenSize = world.ScreenSize;
            painter.Draw(curtain, canvas);
        }

        return HashCode.Combine(painter.TakeFingerprint(), Lean.Place, window.Size, world.Content.PixelDensity);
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
}
