using System.Numerics;
using Platform.Resources;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window: as high as the display allows, wide enough for the stage and its playbill, or where the player left it.</summary>
internal sealed unsafe class Window : IDisposable
{
    public const string Title = "Abel’s Paper Theatre";

    private const float Shape = 9f / 16;
    private const float ShapeWithBills = 4f / 3;
    private const SDL_WindowFlags Flags =
        SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    private const SDL_WindowFlags Unplaced =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    private readonly Preferences preferences;
    private readonly SDL_Window* window;

    /// <exception cref="PlatformNotSupportedException">There is no display.</exception>
    public Window(Preferences preferences, SDL_Rect place)
    {
        this.preferences = preferences;
        if (CardScreen.Ask())
        {
            window = SDL_CreateWindow(Title, place.w, place.h, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            Screen = CardScreen.Find(window)!;
        }

        if (Screen is null)
        {
            SDL_DestroyWindow(window);
            window = SDL_CreateWindow(Title, place.w, place.h, Flags);
            Screen = new PlainScreen(window);
        }

        if (window is null)
        {
            throw new PlatformNotSupportedException(SDL_GetError());
        }

        SDL_SetWindowMinimumSize(window, 180, 320);
        SDL_SetWindowPosition(window, place.x, place.y);
        if (preferences.GetInt("Window is maximised") != 0)
        {
            SDL_MaximizeWindow(window);
        }

        SDL_SetWindowFullscreen(window, preferences.GetInt("Window is full") != 0);
    }

    public Screen Screen { get; }

    public bool IsMinimised => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    /// <summary>Whether nothing of it can be seen, as far as the system tells.</summary>
    public bool IsCovered => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_OCCLUDED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) != 0;

    private bool IsFull => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    /// <summary>The size in pixels.</summary>
    public SKSizeI Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new SKSizeI(Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>The pixels that the stage fills.</summary>
    public SKRectI Stage => StageIn(Size);

    /// <summary>The stage is as large as a window allows, and in its middle.</summary>
    public static SKRectI StageIn(SKSizeI size)
    {
        if (MathF.Abs(size.Width - (size.Height * Shape)) < 2)
        {
            return SKRectI.Create(size.Width, size.Height);
        }

        int width = Math.Min(size.Width, (int)MathF.Round(size.Height * Shape));
        int height = width < size.Width ? size.Height : (int)MathF.Round(width / Shape);
        return SKRectI.Create((size.Width - width) / 2, (size.Height - height) / 2, width, height);
    }

    /// <summary>Where the player left it, if the displays are still there; else as high as the display allows.</summary>
    public static SDL_Rect FindPlace(Preferences preferences)
    {
        SDL_Rect display, title;
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &display);
        (int width, int height) = (preferences.GetInt("Window width"), preferences.GetInt("Window height"));
        if (width > 0 && height > 0)
        {
            SDL_Rect last = new() { x = preferences.GetInt("Window left"), y = preferences.GetInt("Window top"), w = width, h = height };
            SDL_Rect grip = last with { h = 30 };
            SDL_Rect now;
            SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&last), &now);
            if (SDL_GetRectIntersection(&grip, &now, &title) && title.w > 60 && last.w <= now.w && last.h <= now.h)
            {
                return last;
            }
        }

        height = (int)Math.Min(display.h * 0.9f, display.w * 0.95f / ShapeWithBills) / 16 * 16; // so that the width of the stage has no fraction
        width = (int)(height * ShapeWithBills);
        return new SDL_Rect { x = display.x + ((display.w - width) / 2), y = display.y + ((display.h - height) / 2), w = width, h = height };
    }

    /// <summary>Whoever has started the game with a click has no console to read.</summary>
    public static void Alert(string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, text, null);

    public void Show() => SDL_ShowWindow(window);

    public void SetIcon(SKBitmap icon)
    {
        SDL_Surface* surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    public void SetTitle(bool isSilent) => SDL_SetWindowTitle(window, isSilent ? $"{Title} 🔇" : Title);

    public void ToggleFull() => SDL_SetWindowFullscreen(window, !IsFull);

    /// <summary>The pixel of the stage, counted from its lower left corner, under a pixel of the window.</summary>
    public Vector2 ToStage(Vector2 pixel) => new(pixel.X - Stage.Left, Stage.Bottom - pixel.Y);

    /// <summary>The same for what the system tells in larger units.</summary>
    public Vector2 ToStage(float x, float y) => ToStage(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    public void Dispose()
    {
        Remember();
        Screen.Dispose();
        SDL_DestroyWindow(window);
    }

    private void Remember()
    {
        preferences.Set("Window is full", IsFull ? 1 : 0);
        if (!IsFull)
        {
            preferences.Set("Window is maximised", (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? 1 : 0);
        }

        if ((SDL_GetWindowFlags(window) & Unplaced) == 0)
        {
            int x, y, width, height;
            SDL_GetWindowPosition(window, &x, &y);
            SDL_GetWindowSize(window, &width, &height);
            preferences.Set("Window left", x);
            preferences.Set("Window top", y);
            preferences.Set("Window width", width);
            preferences.Set("Window height", height);
        }
    }
}
