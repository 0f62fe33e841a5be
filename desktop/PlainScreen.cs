/*
 * Skia paints straight into the memory of an SDL surface, and Show copies the changed area from
 * there to the window. The base class calls Make for each new size and Free for the old one.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The processor draws, where no graphics card does.</summary>
internal sealed unsafe class PlainScreen : Screen
{
    private readonly SDL_Window* window;
    private SDL_Surface* pixels;

    public PlainScreen(SDL_Window* window)
    {
        this.window = window;
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"); // or SDL looks for a card once more
    }

    public override void Show(SKRectI changed)
    {
        // Asked for each time, because SDL invalidates the window's surface when the window is
        // resized.
        SDL_Surface* visible = SDL_GetWindowSurface(window);
        if (visible is not null)
        {
            SDL_Rect area = new() { x = changed.Left, y = changed.Top, w = changed.Width, h = changed.Height };
            SDL_BlitSurface(pixels, &area, visible, &area);
            SDL_UpdateWindowSurfaceRects(window, &area, 1);
        }
    }

    protected override SKSurface Make(SKSizeI size)
    {
        pixels = SDL_CreateSurface(size.Width, size.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        return SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }

    /// <summary>
    /// Screen disposes the Skia surface first, since that one still points into these pixels.
    /// </summary>
    protected override void Free() => SDL_DestroySurface(pixels);
}
