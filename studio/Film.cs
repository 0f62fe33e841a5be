using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>A play-through from its beginning to its end. If it is filmed, there is a picture of each move, with the ways of the
/// fingers over it, one of the second before the end, and one of the end.</summary>
internal sealed class Film(Playthrough run, bool isFilmed, string? traced = null)
{
    private static readonly SKPaint Ink = new() { Color = new SKColor(0xFF, 0x20, 0x90), IsAntialias = true };

    private readonly Trace? trace = traced is null ? null : new Trace(traced);
    private readonly List<Vector2> touched = [];

    /// <summary>Four pictures of the last second, since nobody knows in advance when the run ends.</summary>
    private readonly Queue<(Still Still, float Seconds)> latest = [];
    private Still? picture;

    public List<(SKPicture Picture, string Text)> Pictures { get; } = [];

    /// <summary>What came out, and when.</summary>
    public string Result { get; private set; } = $"{run.Place,-20} broken";

    /// <summary>The way of the traced thing, if there is one, line by line.</summary>
    public string Way => string.Concat((trace?.Lines ?? []).Select(line => line + '\n'));

    /// <summary>Why that is not what should come out.</summary>
    public string? Mistake { get; private set; }

    public void Play(Content content)
    {
        try
        {
            World world = Stage.Make(content, run);
            ScriptedPlayer player = run.Start(world);
            (Move? move, string text) = (null, "");
            while (player.Step())
            {
                world.Frame();
                trace?.Follow(world);
                if (player.Move != move)
                {
                    Cut(text);
                    (move, text) = (player.Move, $"{player.Seconds:0.0} s  {player.Move!.Text}");
                }

                Shoot(world);
                KeepLatest(world, player.Seconds);
            }

            Mistake = player.Mistake;
            Result = $"{run.Place,-20} {$"{player.Outcome}".ToLowerInvariant(),-5}{player.Seconds,6:0.0} s";
            Cut(text);
            if (player.Outcome != Outcome.Open && latest.TryPeek(out (Still Still, float Seconds) before))
            {
                picture = before.Still;
                Cut($"{before.Seconds:0.0} s  shortly before the end");
            }

            Shoot(world);
            Cut(Result);
            Directory.Delete(world.Device.DataFolder, recursive: true); // thousands of them would hold up the end of the program
        }
        catch (FormatException error)
        {
            Mistake = error.Message;
        }
        catch (Exception error) // whatever a script does, the other runs go on
        {
            Mistake = $"{run.Place}: {error}";
        }
    }

    /// <summary>Of each move there is one picture: as it begins, or when the first finger comes down.</summary>
    private void Shoot(World world)
    {
        if (isFilmed)
        {
            bool isFirstTouch = touched.Count == 0 && world.Device.Touches.Count > 0;
            picture = picture is null || isFirstTouch ? Still.Of(world) : picture;
            touched.AddRange(world.Device.Touches.Select(touch => new Vector2(touch.Position.X, world.ScreenSize.Y - touch.Position.Y) * Sheet.Scale));
        }
    }

    private void KeepLatest(World world, float seconds)
    {
        if (isFilmed && world.FrameCount % (World.FramesPerSecond / 4) == 0)
        {
            latest.Enqueue((Still.Of(world), seconds));
            if (latest.Count > 4)
            {
                latest.Dequeue().Still.Picture.Dispose();
            }
        }
    }

    private void Cut(string text)
    {
        if (picture is not null && text != "")
        {
            using SKPictureRecorder recorder = new();
            SKCanvas canvas = recorder.BeginRecording(picture.Picture.CullRect);
            canvas.DrawPicture(picture.Picture);
            trace?.Draw(canvas, picture.FromWorld);
            touched.ForEach(point => canvas.DrawCircle(point.X, point.Y, 3, Ink));
            Pictures.Add((recorder.EndRecording(), text));
        }

        picture = null;
        touched.Clear();
    }

    /// <summary>A picture, and where the points of the world lie on it.</summary>
    private sealed record Still(SKPicture Picture, Matrix3x2 FromWorld)
    {
        public static Still Of(World world) => new(Stage.Draw(world, zoom: Sheet.Scale), world.Camera.ToCanvas * Matrix3x2.CreateScale(Sheet.Scale));
    }
}
