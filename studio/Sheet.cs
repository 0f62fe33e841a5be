/*
 * Takes small pictures of the wanted scenes and puts them on one sheet, with a line of text below
 * each. Draw settles names and runs, calls Take for them in parallel, merges the mistakes and
 * passes the pictures to Save, which lays out the cells and writes the file. Save also accepts
 * pictures recorded elsewhere, as Win does with its films. The parallel calls share content, but
 * each has its own Mistakes.
 */
using Platform.Draw;
using Platform.Resources;
using Platform.Scene;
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
    private const int Columns = 8;

    /// <summary>Draws scenes. Levels are shown twice, as they begin and as they are won, unless one moment is asked for.</summary>
    public static void Draw(Content content, Arguments arguments, Mistakes mistakes)
    {
        // Set before any scene is opened. The change stays in content afterwards, so a second call
        // would scale it again.
        content.PixelDensity *= Scale;
        // A name that is no scene and has no things on it stays in the list, so that opening it
        // reports the mistake.
        string[] names = [.. arguments.Expand(content, ".scene").SelectMany(name =>
            content.Has(name, ".scene") ? [name] : content.ThingsOn(name).DefaultIfEmpty(name))];
        bool hasEnds = arguments is { Seconds: null, Run: null } && names.All(new OrderOfPlay(content).IsLevel);
        string?[] runs = hasEnds ? [null, arguments.IsStar ? "star" : "won"] : [null];
        (string Name, string? Run, Mistakes Own)[] wanted = [.. names.SelectMany(name => runs.Select(run => (name, run, new Mistakes())))];
        (SKPicture, string)[] pictures = [.. wanted.AsParallel().AsOrdered().Select(each =>
            (Take(content, each.Name, each.Run, arguments, each.Own), $"{each.Name} {each.Run}"))];
        // The pictures are complete here, and their mistakes follow the order of the names,
        // whichever was ready first.
        foreach (string mistake in wanted.SelectMany(each => each.Own.All))
        {
            mistakes.Add(mistake);
        }

        // A chunk of eight holds four levels; as eight is even, the two pictures of a level stay
        // side by side.
        Save(arguments.Output, hasEnds ? [.. pictures.Chunk(Columns)] : [pictures]);
    }

    /// <param name="path">The file to write.</param>
    /// <param name="rows">What belongs together; each begins a new row.</param>
    public static void Save(string? path, params IReadOnlyCollection<IReadOnlyList<(SKPicture Picture, string Text)>> rows)
    {
        int longest = rows.Select(row => row.Count).DefaultIfEmpty(1).Max();
        // A lone long row is folded to a nearly square sheet: 24 pictures give sqrt(36) = 6
        // columns in 4 lines.
        int columns = rows.Count == 1 && longest > Columns ? (int)Math.Ceiling(Math.Sqrt(longest * 1.5)) : Math.Clamp(longest, 1, Columns);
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
                // Clips only narrow until Restore, so the text has to be drawn before this one,
                // which keeps a large picture off it.
                canvas.ClipRect(SKRect.Create(Width, Height));
                canvas.DrawPicture(picture, (Width - picture.CullRect.Width) / 2, (Height - picture.CullRect.Height) / 2);
                canvas.Restore();
            }

            // Rounds up: 9 pictures in 8 columns take (9 + 7) / 8 = 2 lines.
            canvas.Translate(0, (row.Count + columns - 1) / columns * (Height + Line));
        }

        sheet.Save(path);
    }

    private static Stage Show(Content content, string picture)
    {
        World world = new(content);
        SceneObject thing = world.Add(new SceneObject(picture));
        thing.Add<SpriteRenderer>().Sprite = content.Sprite(picture);
        return new Stage(world, thing);
    }

    /// <summary>Single figures and things are seen from near. What cannot be opened leaves its place empty.</summary>
    private static SKPicture Take(Content content, string name, string? run, Arguments arguments, Mistakes mistakes)
    {
        Stage? stage = null;
        mistakes.Try(() => stage = name.Contains('/') ? Show(content, name) : Stage.Open(content, name, arguments, mistakes, run));
        if (stage is null)
        {
            using SKPictureRecorder recorder = new();
            recorder.BeginRecording(SKRect.Empty);
            return recorder.EndRecording();
        }

        // A part of 120 by 100 is enlarged by min(2, 4.27) = 2. Levels, large scenes and those
        // without bounds show the whole window.
        return stage.Around(stage.Scene) is { Width: < 600, Height: < 600 } part && stage.Scene.Get<Tamsel.Level>() is null
            ? Stage.Draw(stage.World, part, Math.Min(Width / part.Width, Height / part.Height))
            : Stage.Draw(stage.World, zoom: Scale);
    }
}
