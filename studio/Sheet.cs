using Platform.Draw;
using Platform.Resources;
using SkiaSharp;

namespace Studio;

/// <summary>Many pictures side by side, each with a line of text below it.</summary>
internal static class Sheet
{
    /// <summary>How large the pictures are, compared with the window.</summary>
    public const float Scale = Width / 720f;

    private const int Width = 240;
    private const int Height = 427;
    private const int Line = 18;
    private const int Gap = 4;

    /// <summary>Draws scenes. Single figures and things are seen from near.</summary>
    public static void Draw(Content content, Arguments arguments, Mistakes mistakes)
    {
        content.PixelDensity *= Scale;
        List<(SKPicture, string)> pictures = [];
        foreach (string name in arguments.Expand(content, ".scene"))
        {
            if (Stage.Open(content, name, arguments, mistakes) is { } stage)
            {
                SKRect? near = stage.Around(stage.Scene);
                pictures.Add((near is { Width: < 600, Height: < 600 } part
                    ? Stage.Draw(stage.World, part, Math.Min(Width / part.Width, Height / part.Height))
                    : Stage.Draw(stage.World, zoom: Scale), name));
            }
        }

        if (pictures.Count > 0)
        {
            Save(arguments.Output, pictures);
        }
    }

    /// <param name="path">The file to write.</param>
    /// <param name="rows">What belongs together; each begins a new row.</param>
    public static void Save(string? path, params IReadOnlyCollection<IReadOnlyList<(SKPicture Picture, string Text)>> rows)
    {
        int longest = rows.Select(row => row.Count).DefaultIfEmpty(1).Max();
        int columns = rows.Count == 1 ? Math.Max(1, (int)Math.Ceiling(Math.Sqrt(longest * 1.5))) : Math.Clamp(longest, 1, 8);
        using Picture sheet = new(columns * (Width + Gap), rows.Sum(row => (row.Count + columns - 1) / columns) * (Height + Line));
        using SKFont font = new(SKTypeface.Default, 13);
        using SKPaint ink = new() { Color = SKColors.White, IsAntialias = true };
        SKCanvas canvas = sheet.Canvas;
        canvas.Clear(new SKColor(0x2A, 0x1B, 0x3D));
        foreach (IReadOnlyList<(SKPicture, string)> row in rows)
        {
            foreach ((int i, (SKPicture picture, string text)) in row.Index())
            {
                canvas.Save();
                canvas.Translate(i % columns * (Width + Gap), i / columns * (Height + Line));
                canvas.ClipRect(SKRect.Create(Width, Height + Line));
                canvas.DrawText(text, 4, Height + 13, SKTextAlign.Left, font, ink);
                canvas.ClipRect(SKRect.Create(Width, Height));
                canvas.DrawPicture(picture, (Width - picture.CullRect.Width) / 2, (Height - picture.CullRect.Height) / 2);
                canvas.Restore();
            }

            canvas.Translate(0, (row.Count + columns - 1) / columns * (Height + Line));
        }

        sheet.Save(path);
    }
}
