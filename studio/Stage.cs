using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using SkiaSharp;
using Tamsel;

namespace Studio;

/// <summary>A scene that plays without a window.</summary>
internal sealed class Stage(World world, SceneObject scene)
{
    /// <summary>A level's first picture is the one in which the fade is over and the header has come down.</summary>
    private const float HeaderTime = 0.6f;

    public World World { get; } = world;

    public SceneObject Scene { get; } = scene;

    /// <summary>A world in which the run can start: a level is played inside the game, by a player who has got that far.</summary>
    public static World Make(Content content, Playthrough run, string language = "en")
    {
        World world = new(content);
        world.Device.Language = language;
        Shortcut.Prepare(world, run.Scene, run.Expected == Outcome.Star, run.Given);
        return world;
    }

    /// <summary>Opens a scene and plays it up to the moment that the author asks for.</summary>
    public static Stage? Open(Content content, string name, Arguments arguments, Mistakes mistakes, string? wantedRun = null)
    {
        Playthrough run = BonusStage.Named(name) is [{ } bonus]
            ? bonus.Run(Outcome.Open)
            : new Playthrough(name, "", arguments.IsStar ? Outcome.Star : Outcome.Open, []);
        if (Load(content, run.Scene, mistakes) is not { } scene)
        {
            return null;
        }

        wantedRun ??= arguments.Run;
        run = wantedRun is not null ? StageMaker.FindRun(content, name, wantedRun)
            : run with { Moves = Playthrough.Parse("--do", Outcome.Open, arguments.Moves).Moves };
        World world = Make(content, run with { Given = [.. run.Given, .. arguments.Given] }, arguments.Language);
        scene.Active = true; // effects wait hidden
        ScriptedPlayer player = run.Start(world, scene);
        bool isToEnd = (wantedRun is not null || run.Moves.Count > 0) && arguments.Seconds is null;
        float seconds = arguments.Seconds ?? (scene.Get<Level>() is null ? 0 : HeaderTime);
        for (int frame = 0; isToEnd || frame <= seconds * World.FramesPerSecond; frame++)
        {
            if (!player.Step() && isToEnd)
            {
                break;
            }

            try
            {
                world.Frame();
            }
            catch (Exception error) // a script that fails spoils no picture
            {
                mistakes.Add($"{name}: {error}");
            }
        }

        // Some last pictures fade in only after the win.
        for (int frame = 0; isToEnd && frame < 2 * World.FramesPerSecond && world.Find<FadeCanvas>() is { fade.Object.Active: true, fade.Alpha: > 0 }; frame++)
        {
            world.Frame();
        }

        // The reward of a bonus stage opens in the very frame of the win, and would dim the last picture.
        if (isToEnd && world.Find<BonusPopup>() is { } reward)
        {
            reward.Object.Active = false;
        }

        if (isToEnd && world.Slips!.Count == 0 && player is { Outcome: Outcome.Open, Mistake: { } stuck })
        {
            mistakes.Add(wantedRun is null ? $"{stuck}; here a finger finds {string.Join(", ", Aim.Touchables(world, []).Select(each => each.Thing.Name).Distinct())}" : stuck);
        }

        foreach (string slip in world.Slips!)
        {
            mistakes.Add($"{name}: {slip}");
        }

        return new Stage(world, scene);
    }

    /// <summary>Whatever is right in a scene; what is wrong is told.</summary>
    public static SceneObject? Load(Content content, string name, Mistakes mistakes)
    {
        SceneObject? scene = content.Read(name, mistakes);
        if (scene is null)
        {
            mistakes.Add($"there is no {name}.scene" + Mistakes.Propose(name, content.Names(".scene")));
        }

        return scene;
    }

    /// <summary>What the window shows now, or a part of it, enlarged.</summary>
    public static SKPicture Draw(World world, SKRect? part = null, float zoom = 1)
    {
        SKRect area = part ?? SKRect.Create(world.ScreenSize.X, world.ScreenSize.Y);
        using Painter painter = new();
        using SKPictureRecorder recorder = new();
        SKCanvas canvas = recorder.BeginRecording(SKRect.Create(area.Width * zoom, area.Height * zoom));
        canvas.Scale(zoom);
        canvas.Translate(-area.Left, -area.Top);
        painter.Draw(world, canvas);
        return recorder.EndRecording();
    }

    /// <summary>The pixel of a point on a picture that begins at the upper left.</summary>
    public Vector2 PixelOf(Vector2 point)
    {
        Vector2 pixel = World.Camera.WorldToScreen(new Vector3(point, 0));
        return pixel with { Y = World.ScreenSize.Y - pixel.Y };
    }

    /// <summary>Where a box of the world is on such a picture.</summary>
    public SKRect PartOf(Vector2 min, Vector2 max)
    {
        (Vector2 from, Vector2 to) = (PixelOf(min), PixelOf(max));
        return new SKRect(from.X, to.Y, to.X, from.Y);
    }

    /// <summary>The same for all that is drawn of a thing, or for the rectangle of a control, with some room around it.</summary>
    public SKRect? Around(SceneObject thing)
    {
        Box? drawn = thing.Transform.HasArea
            ? thing.Transform.Area.Box.In(thing.Transform.Flat)
            : Painter.BoundsOf(thing.GetAllBelow<SpriteRenderer>());
        if (drawn is not { } box)
        {
            return null;
        }

        (Vector2 min, Vector2 max) = (box.Min - (box.Size * 0.1f), box.Max + (box.Size * 0.1f));
        float height = World.ScreenSize.Y;
        return Aim.IsOverScene(thing) ? new SKRect(min.X, height - max.Y, max.X, height - min.Y) : PartOf(min, max);
    }
}
