using System.Globalization;
using System.Numerics;
using Platform.Scene;
using Tamsel;

namespace Tests;

/// <summary>A level with nothing but the things of one test, and fingers that play with them. It may use the templates of engines.</summary>
internal sealed class Stage : IDisposable
{
    /// <summary>A figure of two parts, 2 units wide and high.</summary>
    private const string Doll = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" data-pivot="100 100">
          <g id="Body"><rect width="200" height="200" fill="#FF0000"/></g><g id="Head"><rect width="200" height="100" fill="#00FF00"/></g>
        </svg>
        """;

    private readonly Files files;
    private readonly SceneObject top;

    /// <param name="things">What is in the level.</param>
    /// <param name="level">Its controller.</param>
    /// <param name="isStarWanted">Whether the player looks for the star.</param>
    public Stage(string things, string level = "<Level/>", bool isStarWanted = false)
    {
        files = new Files([Path.Combine(RealGame.Root, "game", "engines")],
            ("Rehearsal.scene", DragTests.Rehearsal), ("Levels.tsv", "level\tstage\n1\t1\n"), ("Doll.svg", Doll), ("Abel.svg", Doll.Replace("<svg", "<svg data-fade='whole'")),
            ("Stage.sounds", "[Beep]\nsine 440  decay .1"), ("Sparkle.scene", "<object/>"),
            ("Stage.scene", $"<object>{level}{things}</object>"));
        top = files.Content.Load("Stage");
        if (isStarWanted)
        {
            top.Get<Platform.Input.IPlayable>()!.HideStar();
        }

        World.Add(top);
        World.Frame();
    }

    public World World => files.World;

    public Level Level => top.Get<Level>()!;

    public SceneObject this[string name] => top.FindBelow(name)!;

    /// <summary>A board as it is seen, top row first: "AB CD".</summary>
    public static string Rows(int columns, int rows, Func<Cell, string> sign) => string.Join(' ',
        Enumerable.Range(0, rows).Reverse().Select(y => string.Concat(Enumerable.Range(0, columns).Select(x => sign(new Cell(x, y))))));

    public void Dispose() => files.Dispose();

    public T Get<T>()
        where T : class => top.GetBelow<T>(hiddenToo: true)!;

    /// <summary>Where some things are: "A 1 0, B 3.5 2".</summary>
    public string PlacesOf(params string[] names) => string.Join(", ", names.Select(name =>
    {
        Vector3 place = this[name].Transform.Position;
        return string.Create(CultureInfo.InvariantCulture, $"{name} {Math.Round(place.X, 2) + 0.0} {Math.Round(place.Y, 2) + 0.0}");
    }));

    /// <summary>Plays frame by frame: "1 down -3 0 and 2 down 3 0, 1 to -2 0, lock, 1 up, wait 30".</summary>
    public void Play(string script)
    {
        foreach (string frame in script.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            int frames = 1;
            foreach (string deed in frame.Split(" and "))
            {
                string[] words = deed.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                switch (words)
                {
                    case ["wait", var count]: frames = int.Parse(count, CultureInfo.InvariantCulture); break;
                    case ["lock"]: Level.SetInputState(false); break;
                    case ["unlock"]: Level.SetInputState(true); break;
                    case ["pause"]: Level.Pause(); break;
                    case ["resume"]: Level.Resume(); break;
                    case ["win"]: Level.Complete(); break;
                    case [var finger, "down", var x, var y]: World.Device.Press(Number(finger), PixelOf(x, y)); break;
                    case [var finger, "to", var x, var y]: World.Device.Move(Number(finger), PixelOf(x, y)); break;
                    case [var finger, "up"]: World.Device.Release(Number(finger), World.Device.Touches.First(touch => touch.Id == Number(finger)).Position); break;
                    default: throw new FormatException(deed);
                }
            }

            Run(frames);
        }
    }

    /// <summary>Drags from point to point: "-4 0 to 2 3, 2 3 to 5 5". With "pause" after a move, a dialog opens before the finger lifts.</summary>
    public void Drag(string moves)
    {
        foreach (string[] ends in moves.Split(", ").Select(move => move.Split(" to ")))
        {
            Play($"wait 1, 1 down {ends[0]}, 1 to {ends[1].Replace(" pause", ", pause", StringComparison.Ordinal)}, 1 up, wait 2");
        }
    }

    public void Run(int frames) => World.Run(frames);

    private static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);

    private Vector2 PixelOf(string x, string y) =>
        World.Camera.WorldToScreen(new Vector3(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture), 0));
}
