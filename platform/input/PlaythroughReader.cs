/*
 * Turns the lines of a play-through file into a list of runs. An unindented line opens a run with
 * its expected outcome; the indented lines below it add moves, or things given to the player. Each
 * line is cut into a queue of words that the reading methods share and empty from the front, so
 * the order of their calls is the grammar, and a word left over is a mistake. Nothing is played
 * here: a move only keeps a function that a ScriptedPlayer calls later.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Platform.Resources;

namespace Platform.Input;

/// <summary>Reads a file of play-throughs. A wrong line is told, and the rest is read all the same.</summary>
internal sealed partial class PlaythroughReader(string path, Mistakes mistakes)
{
    /// <summary>
    /// Serves to propose a near word for an unknown verb. The switch in ReadPlainMove decides what
    /// is understood, so a new verb belongs in both.
    /// </summary>
    private static readonly string[] Verbs =
        ["tap", "drag", "rub", "hold", "release", "pinch", "twist", "shoot", "tilt", "shake", "mute", "back", "look", "wait", "retry", "given"];

    /// <summary>
    /// Each has length one, as ReadWay multiplies it by the length that follows: "left 3" becomes
    /// (-3, 0).
    /// </summary>
    private static readonly Dictionary<string, Vector2> Directions = new()
    {
        ["left"] = -Vector2.UnitX,
        ["right"] = Vector2.UnitX,
        ["up"] = Vector2.UnitY,
        ["down"] = -Vector2.UnitY,
    };

    /// <summary>
    /// Read returns this very list and does not empty it, so a second call adds to the result of
    /// the first.
    /// </summary>
    private readonly List<Playthrough> runs = [];
    /// <summary>
    /// The list given to the newest run, filled by the move lines below it. It is null until the
    /// first heading.
    /// </summary>
    private List<Move>? moves;
    private Queue<string> words = new();

    public List<Playthrough> Read() => Read(File.ReadLines(path));

    /// <summary>
    /// The path is not opened here; it only gives the runs their name and place.
    /// </summary>
    public List<Playthrough> Read(IEnumerable<string> lines)
    {
        foreach ((int index, string line) in lines.Index())
        {
            // Blank lines and remarks count too, so the number is that of the line in the file.
            // ScriptedPlayer takes it back from behind the last colon.
            string place = $"{Path.GetFileName(path)}:{index + 1}";
            string text = line.Trim();
            if (text == "" || text.StartsWith('#'))
            {
                continue;
            }

            // Indentation must be judged on the raw line, because the trimmed text has lost it.
            mistakes.Try(() => ReadLine(text, isMove: line != line.TrimStart(), place), place);
        }

        return runs;
    }

    private void ReadLine(string text, bool isMove, string place)
    {
        words = new Queue<string>(Word().Matches(text).Select(word => word.Value));
        if (!isMove)
        {
            // Set before the outcome is read, so that moves below a wrong heading neither land in
            // the run before it nor are told as belonging to none.
            moves = [];
            Playthrough run = new(Path.GetFileNameWithoutExtension(path), place, ReadOutcome(words.Dequeue()), moves)
            {
                Seed = Skip("seed") ? (int)ReadNumber() : null,
            };
            // Everything after "spare" is a name: "won seed 7 spare Door Key" spares Door and Key.
            // A wrong heading throws before anything is added.
            runs.Add(Skip("spare") ? run with { Spared = [.. words] }
                : words.Count == 0 ? run : throw new FormatException($"'{words.Peek()}' is not seed or spare"));
            return;
        }

        // Holds only until the first move. After that, or with nothing behind it, the line goes on
        // to ReadMove, which rejects "given".
        if (text.Split(' ', 2) is ["given", var given] && moves is [] && runs.Count > 0)
        {
            runs[^1].Given.Add(given);
            return;
        }

        Move move = ReadMove(text) with { Place = place, Text = text };
        (moves ?? throw new FormatException("this move belongs to no run; the line before it says what comes out")).Add(move);
    }

    /// <summary>Brackets keep their blanks: "Road[1 2]" and "Tile{pos=1 2}" are one word each. A comma is a word.</summary>
    [GeneratedRegex(@"(\[[^\]]*\]|\{[^}]*\}|[^\s,])+|,")]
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
        Move move = ReadPlainMove();
        // The word is only looked at, so ReadReactions still finds it at the front of the queue.
        move = words.TryPeek(out string? next) && next is "while" or "until" or "," ? ReadReactions(move) : move;
        return words.Count == 0 ? move : throw new FormatException($"'{string.Join(' ', words)}' does not belong to '{line.Split(' ')[0]}'");
    }

    private Move ReadPlainMove()
    {
        // The arguments in each arm are read from left to right, which is the order of the words
        // in the line. A number without a default must be there.
        string verb = ReadWord("a move");
        Move move = verb switch
        {
            "tap" => Touch(ReadAll(() => new Stroke(ReadSpot()))),
            "hold" => Touch(ReadAll(() => ReadStroke(mayRest: true)), isHeld: true),
            "drag" => Touch(ReadAll(() => ReadStroke(mayRest: false))),
            "rub" => Touch([Rub(ReadSpot(), ReadNumber(10), ReadWay(1) ?? Vector2.UnitX)]),
            "pinch" => Pinch(ReadSpot(), ReadNumber()),
            "twist" => Twist(ReadSpot(), ReadNumber()),
            "shoot" => Touch([Shot(ReadSpot(), ReadNumber(), ReadNumber(1))]),
            "release" => Release(words.TryPeek(out string? next) && next is not ("while" or "until" or ",") ? ReadSpot() : null),
            "look" => Look(ReadSpot()),
            "tilt" => Tilt(ReadWord("left, right, over or level")),
            "shake" => Shake(ReadNumber(1)),
            "mute" => Do(player => player.Mute()),
            "back" => Do(player => player.PressBack()),
            "wait" => Wait(),
            "retry" => Do(player => player.Retry()) with { IsRetry = true },
            "given" => throw new FormatException("'given' comes before all moves and names what the player has"),
            _ => throw new FormatException($"a player cannot '{verb}'" + Mistakes.Propose(verb, Verbs)),
        };
        return move with { Verb = verb };
    }

    private static Move Do(Func<ScriptedPlayer, IEnumerable<int>> play) => new("", "") { Play = play };

    /// <summary>
    /// Each start stands before its way, since IsJoinedLater takes the first spot for the one the
    /// finger was put on. Points told from the start name no place of their own and are left out.
    /// </summary>
    private static Move Touch(Stroke[] strokes, bool isHeld = false) => Do(player => player.Touch(strokes, isHeld)) with
    {
        Spots = [.. strokes.SelectMany(stroke => stroke.Way.Prepend(stroke.Start)).Where(spot => !spot.IsFromStart)],
    };

    private static Move Release(Spot? spot) => Do(player => player.Release(spot)) with { Spots = spot is null ? [] : [spot] };

    private static Move Look(Spot spot) => Do(player => player.Look(spot)) with { Spots = [spot] };

    /// <summary>
    /// Ten times make eleven points: a half pass from the spot to one end, then ten whole ones from
    /// end to end. Fractions are cut off.
    /// </summary>
    private static Stroke Rub(Spot spot, float times, Vector2 way) =>
        Stroke.From(spot, Enumerable.Range(0, (int)MathF.Abs(times) + 1).Select(i => i % 2 == 0 ? way : -way));

    /// <summary>The lower finger comes first. Together they are two units apart, the other way round they end there.</summary>
    private static Move Pinch(Spot spot, float factor)
    {
        // Keeps each finger at least one unit from the middle. Factor 2 goes from 1 to 2, with a
        // spread of 1; factor 0.5 goes from 2 to 1, with a spread of -1.
        float start = factor > 0 ? MathF.Max(1, 1 / factor) : throw new FormatException("a pinch takes a factor above 0");
        float spread = start * (factor - 1);
        Stroke[] strokes = [.. new[] { -Vector2.UnitY, Vector2.UnitY }.Select(side =>
            Stroke.From(spot with { Offset = spot.Offset + (side * start) }, side * spread))];
        return Do(player => player.TouchOrTurnWheel(strokes, spot, spread / FingerPair.WayPerNotch, isTwist: false)) with { Spots = [spot] };
    }

    private static Move Twist(Spot spot, float degrees)
    {
        // One point for each ten degrees begun, so that the finger follows the arc and does not
        // cut across: 25 degrees make three steps. The side is subtracted because points are told
        // from where the finger starts.
        int steps = (int)MathF.Ceiling(MathF.Abs(degrees) / 10);
        Stroke[] strokes = [.. new[] { -Vector2.UnitX, Vector2.UnitX }.Select(side => Stroke.From(
            spot with { Offset = spot.Offset + side }, Enumerable.Range(1, steps).Select(step => Turn(side, degrees * step / steps) - side)))];
        return Do(player => player.TouchOrTurnWheel(strokes, spot, degrees / FingerPair.DegreesPerNotch, isTwist: true)) with { Spots = [spot] };
    }

    /// <summary>An arrow flies against the pull; a bow is drawn by four units.</summary>
    private static Stroke Shot(Spot bow, float degrees, float power) => Stroke.From(bow, Turn(Vector2.UnitX, degrees) * -4 * power);

    /// <summary>
    /// Positive degrees turn from right towards up: 90 makes (0, 1) of (1, 0).
    /// </summary>
    private static Vector2 Turn(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    private Move Tilt(string way)
    {
        // Read for every way, though only left and right use it. Without a number it is the tilt
        // to which a mouse player is limited.
        float pull = ReadNumber(Hand.KeyTilt);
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

    /// <summary>Several fingers at once.</summary>
    private Stroke[] ReadAll(Func<Stroke> read)
    {
        // The reader is called anew after each "and", as every call takes its own words from the
        // queue.
        List<Stroke> strokes = [read()];
        while (Skip("and"))
        {
            strokes.Add(read());
        }

        return [.. strokes];
    }

    private Stroke ReadStroke(bool mayRest)
    {
        Spot start = ReadSpot();
        // A direction is tried first and ends the stroke; without a number it is two units long.
        // Otherwise "to B to C" leads through both in turn.
        if (ReadWay(2) is { } step)
        {
            return Stroke.From(start, step);
        }

        List<Spot> way = [];
        while (Skip("to"))
        {
            way.Add(ReadSpot());
        }

        return way.Count > 0 || mayRest ? new Stroke(start, way) : throw new FormatException($"where does {start} go? Write 'to' and a thing, or left, right, up or down");
    }

    /// <summary>A direction with its length, if one comes next.</summary>
    private Vector2? ReadWay(float usualLength) =>
        words.TryPeek(out string? next) && Directions.TryGetValue(next, out Vector2 direction) && Skip(next) ? direction * ReadNumber(usualLength) : null;

    private Spot ReadSpot()
    {
        if (Skip("screen"))
        {
            // Two numbers are needed for a point. A single one stays in the queue for the caller:
            // in "rub screen 4" it is the number of times.
            return Spot.OfScreen(words.Take(2).Count(IsNumber) == 2 ? new Vector2(ReadNumber(), ReadNumber()) : Vector2.Zero);
        }

        // Must come before the name, which would accept any word, numbers too.
        if (IsNumberNext())
        {
            return new Spot(null, new Vector2(ReadNumber(), ReadNumber()));
        }

        // "Road[1 2]" splits into "Road", "1 2" and an empty rest, a plain name into one part.
        string[] parts = ReadWord("a thing or a point").Split('[', ']');
        return parts.Length == 1
            ? new Spot(parts[0])
            : new Spot(parts[0], Cell: ValueReader.Words(parts[1]) is [var x, var y]
                ? new Vector2(ReadNumber(x), ReadNumber(y))
                : throw new FormatException($"'{parts[1]}' is not a column and a row"));
    }

    private bool IsNumberNext() => words.TryPeek(out string? next) && IsNumber(next);

    /// <summary>
    /// The invariant culture makes "0.5" the same number on every machine.
    /// </summary>
    private static bool IsNumber(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out _);

    /// <summary>Passes over that word, and tells whether it came next.</summary>
    private bool Skip(string word) => words.TryPeek(out string? next) && next == word && words.TryDequeue(out _);

    /// <summary>
    /// The default leaves the next word alone: in "rub Lamp left" the count is 10, and "left" is
    /// still there for ReadWay.
    /// </summary>
    private float ReadNumber(float? otherwise = null) => otherwise is { } number && !IsNumberNext() ? number : ReadNumber(ReadWord("a number"));

    /// <summary>
    /// Both limits are themselves too much, and NaN fails the comparison as well, so no such value
    /// gets into a move.
    /// </summary>
    private static float ReadNumber(string word) => (float)ValueReader.ReadPlain(typeof(float), word) is > -10000 and < 10000 and var number
        ? number
        : throw new FormatException($"'{word}' is too much for a player");

    private string ReadWord(string wanted) => words.TryDequeue(out string? word) ? word : throw new FormatException($"{wanted} is missing at the end");
}
