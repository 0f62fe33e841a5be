using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The graphics card draws, by OpenGL.</summary>
internal sealed unsafe class CardScreen : Screen
{
    private const uint EightBitsEach = 0x8058;
    private const uint NameOfCard = 0x1F01;

    private static readonly string[] Imitations = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    private static readonly string[] Cards = ["/dev/dri", "/dev/nvidia0", "/dev/dxg"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* state;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;

    private CardScreen(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    /// <summary>Before the window is made. It is false where there is surely no card: to try all the same would take a quarter of a second.</summary>
    public static bool Ask()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        return !OperatingSystem.IsLinux() || Array.Exists(Cards, Path.Exists);
    }

    /// <summary>Nothing if there is no card that can do it. What only imitates one is ten times slower than the processor by itself.</summary>
    public static CardScreen? Find(SDL_Window* window)
    {
        SDL_GLContextState* state = window is null ? null : SDL_GL_CreateContext(window);
        if (state is null)
        {
            return null;
        }

        using GRGlInterface? functions = IsImitation() ? null : GRGlInterface.Create(FindFunction);
        if (functions is not null && GRContext.CreateGl(functions) is { } context)
        {
            SDL_GL_SetSwapInterval(1);
            return new CardScreen(window, state, context);
        }

        SDL_GL_DestroyContext(state);
        return null;
    }

    public override void Show(SKRectI changed)
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }

    protected override SKSurface Make(SKSizeI size)
    {
        target = new GRBackendRenderTarget(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, EightBitsEach));
        return SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    protected override void Free() => target!.Dispose();

    private static bool IsImitation()
    {
        var ask = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        string name = Marshal.PtrToStringUTF8(ask(NameOfCard)) ?? "";
        return Array.Exists(Imitations, imitation => name.Contains(imitation, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Skia also asks for functions of another kind of context and would crash in them.</summary>
    private static nint FindFunction(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
