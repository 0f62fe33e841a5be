using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>A play-through from its beginning to its end. If it is filmed, there is a picture of each move, with the ways of the
/// fingers over it, and one of the end.</summary>
internal sealed class Film(Playthrough run, bool isFilmed)
{
    private static readonly SKPaint Ink = new() { Color = new SKColor(0xFF, 0x20, 0x90), IsAntialias = true };

    private readonly List<Vector2> touched = [];
    private SKPicture? picture;

    public List<(SKPicture Picture, string Text)> Pictures { get; } = [];

    /// <summary>What came out, and when.</summary>
    public string Result { get; private set; } = $"{run.Place,-20} broken";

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
                if (player.Move != move)
                {
                    Cut(text);
                    (move, text) = (player.Move, $"{player.Seconds:0.0} s  {player.Move!.Text}");
                }

                Shoot(world);
            }

            Mistake = player.Mistake;
            Result = $"{run.Place,-20} {$"{player.Outcome}".ToLowerInvariant(),-5}{player.Seconds,6:0.0} s";
            Cut(text);
            Shoot(world);
            Cut(Result);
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
            picture = picture is null || isFirstTouch ? Stage.Draw(world, zoom: Sheet.Scale) : picture;
            touched.AddRange(world.Device.Touches.Select(touch => new Vector2(touch.Position.X, world.ScreenSize.Y - touch.Position.Y) * Sheet.Scale));
        }
    }

    private void Cut(string text)
    {
        if (picture is not null && text != "")
        {
            using SKPictureRecorder recorder = new();
            SKCanvas canvas = recorder.BeginRecording(picture.CullRect);
            canvas.DrawPicture(picture);
            touched.ForEach(point => canvas.DrawCircle(point.X, point.Y, 3, Ink));
            Pictures.Add((recorder.EndRecording(), text));
        }

        picture = null;
        touched.Clear();
    }
}
