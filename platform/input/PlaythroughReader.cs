using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Input;

/// <summary>Reads a file of play-throughs. A wrong line is told, and the rest is read all the same.</summary>
internal sealed partial class PlaythroughReader(string path, Mistakes mistakes)
{
    private static readonly string[] Verbs =
        ["tap", "drag", "rub", "hold", "release", "pinch", "twist", "shoot", "tilt", "shake", "mute", "back", "wait", "retry", "given"];

    private static readonly Dictionary<string, Vector2> Directions = new()
    {
        ["left"] = -Vector2.UnitX,
        ["right"] = Vector2.UnitX,
        ["up"] = Vector2.UnitY,
        ["down"] = -Vector2.UnitY,
    };

    private readonly List<Playthrough> runs = [];
    private List<Move>? moves;
    private Queue<string> words = new();

    public List<Playthrough> Read()
    {
        foreach ((int index, string line) in File.ReadLines(path).Index())
        {
            string place = $"{Path.GetFileName(path)}:{index + 1}";
            string text = line.Trim();
            if (text == "" || text.StartsWith('#'))
            {
                continue;
            }

            mistakes.Try(() => ReadLine(text, isMove: line != line.TrimStart(), place), place);
        }

        return runs;
    }

    private void ReadLine(string text, bool isMove, string place)
    {
        if (!isMove)
        {
            moves = [];
            runs.Add(new Playthrough(Path.GetFileNameWithoutExtension(path), place, ReadOutcome(text), moves));
            return;
        }

        if (text.Split(' ', 2) is ["given", var given] && moves is [] && runs.Count > 0)
        {
            runs[^1].Given.Add(given);
            return;
        }

        Move move = ReadMove(text) with { Place = place, Text = text };
        (moves ?? throw new FormatException("this move belongs to no run; the line before it says what comes out")).Add(move);
    }

    /// <summary>A cell keeps its blank: "Road[1 2]" is one word.</summary>
    [GeneratedRegex(@"[^\s\[]*\[[^\]]*\]|\S+")]
    private static partial Regex Word();

    private static Outcome ReadOutcome(string word) => word switch
    {
        "won" => Outcome.Won,
        "lost" => Outcome.Lost,
        "star" => Outcome.Star,
        "found" => Outcome.Found,
        "open" => Outcome.Open,
        _ => throw new FormatException($"a run begins with won, lost, star, found or open, not with '{word}'; moves are indented"),
    };

    private Move ReadMove(string line)
    {
        words = new Queue<string>(Word().Matches(line).Select(word => word.Value));
        string verb = words.Dequeue();
        Move move = verb switch
        {
            "tap" => Touch(ReadAll(() => new Stroke(ReadSpot()))),
            "hold" => Touch(ReadAll(() => ReadStroke(mayRest: true)), isHeld: true),
            "drag" => Touch(ReadAll(() => ReadStroke(mayRest: false))),
            "rub" => Touch([Stroke.From(ReadSpot(), Enumerable.Range(0, (int)MathF.Abs(ReadNumber(10)) + 1).Select(i => new Vector2(i % 2 == 0 ? 1 : -1, 0)))]),
            "pinch" => Touch(Pinch(ReadSpot(), ReadNumber())),
            "twist" => Touch(Twist(ReadSpot(), ReadNumber())),
            "shoot" => Touch([Shot(ReadSpot(), ReadNumber(), ReadNumber(1))]),
            "release" => Do(player => player.Release()),
            "tilt" => Tilt(ReadWord("left, right, over or level")),
            "shake" => Shake(ReadNumber(1)),
            "mute" => Do(player => player.Mute()),
            "back" => Do(player => player.PressBack()),
            "wait" => Wait(),
            "retry" => Do(player => player.Retry()) with { IsRetry = true },
            "given" => throw new FormatException("'given' comes before all moves and names what the player has"),
            _ => throw new FormatException($"a player cannot '{verb}'" + Mistakes.Propose(verb, Verbs)),
        };
        return words.Count == 0 ? move : throw new FormatException($"'{string.Join(' ', words)}' does not belong to '{verb}'");
    }

    private static Move Do(Func<ScriptedPlayer, IEnumerable<int>> play) => new("", "") { Play = play };

    private static Move Touch(Stroke[] strokes, bool isHeld = false) => Do(player => player.Touch(strokes, isHeld)) with
    {
        Spots = [.. strokes.SelectMany(stroke => stroke.Way.Prepend(stroke.Start)).Where(spot => !spot.IsFromStart)],
    };

    /// <summary>The lower finger comes first. Together they are two units apart, the other way round they end there.</summary>
    private static Stroke[] Pinch(Spot spot, float factor)
    {
        float start = MathF.Max(1, 1 / factor);
        return [.. new[] { -Vector2.UnitY, Vector2.UnitY }.Select(side =>
            Stroke.From(spot with { Offset = spot.Offset + (side * start) }, side * start * (factor - 1)))];
    }

    private static Stroke[] Twist(Spot spot, float degrees)
    {
        int steps = (int)MathF.Ceiling(MathF.Abs(degrees) / 10);
        return [.. new[] { -Vector2.UnitX, Vector2.UnitX }.Select(side => Stroke.From(
            spot with { Offset = spot.Offset + side }, Enumerable.Range(1, steps).Select(step => Turn(side, degrees * step / steps) - side)))];
    }

    /// <summary>An arrow flies against the pull; a bow is drawn by four units.</summary>
    private static Stroke Shot(Spot bow, float degrees, float power) => Stroke.From(bow, Turn(Vector2.UnitX, degrees) * -4 * power);

    private static Vector2 Turn(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    private Move Tilt(string way)
    {
        float pull = ReadNumber(0.7f);
        if (pull > 1)
        {
            throw new FormatException($"'{pull}' is more than the ground pulls; write up to 1");
        }

        (float tilt, float turn) = way switch
        {
            "level" => (0, 0),
            "over" => (0, 1),
            "left" => (-pull, 0),
            "right" => (pull, 0),
            _ => throw new FormatException($"'{way}' is not left, right, over or level"),
        };
        return Do(player => player.Tilt(tilt, turn));
    }

    private static Move Shake(float times) => Do(player => player.Shake((int)times));

    private Move Wait()
    {
        if (IsNumberNext())
        {
            float seconds = ReadNumber();
            return seconds <= ScriptedPlayer.Patience
                ? Do(_ => [(int)(seconds * World.FramesPerSecond)])
                : throw new FormatException($"nobody waits longer than {ScriptedPlayer.Patience} s");
        }

        string name = ReadWord("a thing or a number of seconds");
        if (words.TryDequeue(out string? what))
        {
            return what switch
            {
                "shown" => Wait(name, Condition.Always),
                "hidden" => Do(player => ScriptedPlayer.Wait(() => player.Find(name) is null ? null : $"{name} is still there")) with { Spots = [new Spot(name)] },
                "plays" => Wait(name, Condition.Plays(ReadWord("a state"))),
                _ => throw new FormatException($"'{what}' is not plays, shown or hidden"),
            };
        }

        return name.Split('.') is [var thing, var field]
            ? Wait(thing, Condition.IsTrue(field))
            : throw new FormatException($"what of {name}? Write 'wait {name} shown', 'wait {name} plays Attack' or 'wait {name}.isOpen'");
    }

    private static Move Wait(string name, Func<SceneObject, Func<bool>> condition) => Do(player =>
        ScriptedPlayer.Wait(() => player.Find(name) is not { } thing ? $"{name} is not there" : condition(thing)() ? null : "it is not so")) with
    {
        Spots = [new Spot(name)],
        Condition = condition,
    };

    /// <summary>Several fingers at once.</summary>
    private Stroke[] ReadAll(Func<Stroke> read)
    {
        List<Stroke> strokes = [read()];
        while (words.TryPeek(out string? next) && next == "and")
        {
            words.Dequeue();
            strokes.Add(read());
        }

        return [.. strokes];
    }

    private Stroke ReadStroke(bool mayRest)
    {
        Spot start = ReadSpot();
        if (words.TryPeek(out string? next) && Directions.TryGetValue(next, out Vector2 direction))
        {
            words.Dequeue();
            return Stroke.From(start, direction * ReadNumber(2));
        }

        List<Spot> way = [];
        while (words.TryPeek(out next) && next == "to")
        {
            words.Dequeue();
            way.Add(ReadSpot());
        }

        return way.Count > 0 || mayRest ? new Stroke(start, way) : throw new FormatException($"where does {start} go? Write 'to' and a thing, or left, right, up or down");
    }

    private Spot ReadSpot()
    {
        if (IsNumberNext())
        {
            return new Spot(null, new Vector2(ReadNumber(), ReadNumber()));
        }

        string[] parts = ReadWord("a thing or a point").Split('[', ']');
        return parts.Length == 1
            ? new Spot(parts[0])
            : new Spot(parts[0], Cell: ValueReader.Words(parts[1]) is [var x, var y]
                ? new Vector2(ReadNumber(x), ReadNumber(y))
                : throw new FormatException($"'{parts[1]}' is not a column and a row"));
    }

    private bool IsNumberNext() => words.TryPeek(out string? next) && float.TryParse(next, CultureInfo.InvariantCulture, out _);

    private float ReadNumber(float? otherwise = null) => otherwise is { } number && !IsNumberNext() ? number : ReadNumber(ReadWord("a number"));

    private static float ReadNumber(string word) => (float)ValueReader.ReadPlain(typeof(float), word) is > -10000 and < 10000 and var number
        ? number
        : throw new FormatException($"'{word}' is too much for a player");

    private string ReadWord(string wanted) => words.TryDequeue(out string? word) ? word : throw new FormatException($"{wanted} is missing at the end");
}
