using Corvane;
using Platform.Scene;
using static Corvane.OneStrokeMazeCommon;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Studio;

/// <summary>A labyrinth in letters, row by row from the top with blanks between. See <see cref="Legend"/>.</summary>
internal sealed record LabyrinthSketch(string Rows)
{
    public const char Hole = '#';
    public const char Slab = '.';
    public const char Iron = '+';

    /// <summary>In the order of their directions.</summary>
    public const string Arrows = "^>v<";

    /// <summary>The place of a letter is its number: colour, key, pair, direction or strength.</summary>
    private static readonly (Type Type, string Letters)[] Legend =
    [
        (Type.None, ".#+"), (Type.Player, "KP"), (Type.Goal, "GH"), (Type.Gem, "gh"), (Type.Sword, "s"), (Type.Enemy, "E  23"), (Type.OneWay, Arrows),
        (Type.Key, "kj"), (Type.GoalLocked, "LM"), (Type.Treasure, "DC"), (Type.Warp, "wx"), (Type.Switch, "op"), (Type.Trap, "TU"),
    ];

    public static Type TypeOf(char letter) => Array.Find(Legend, entry => entry.Letters.Contains(letter)).Type;

    public StageEditData ToStage()
    {
        string[] rows = Rows.Split(' ');
        StageEditData stage = new() { size = new Cell(rows[0].Length, rows.Length) };
        for (int y = 0; y < stage.size.Y; y++)
        {
            foreach ((int x, char letter) in rows[^(y + 1)].Index())
            {
                (Type type, string letters) = Array.Find(Legend, entry => entry.Letters.Contains(letter));
                FloorType floor = letter switch { Hole => FloorType.Blank, Iron => FloorType.Fixed, _ => FloorType.Normal };
                stage.cells.Add(new CellData { Pos = new Cell(x, y), type = type, fType = floor, typeId = type == Type.None ? 0 : letters.IndexOf(letter) });
            }
        }

        return stage;
    }

    public OneStrokeMazeRules ToRules() => new(ToStage());

    /// <summary>The same for sketches that are turned, mirrored or in other colours.</summary>
    public string Shape()
    {
        string[] rows = [.. Rows.Split(' ').Select(row => string.Concat(row.Select(letter => TypeOf(letter) is Type.None ? letter : (char)('a' + (int)TypeOf(letter)))))];
        List<string> views = [];
        for (int turns = 0; turns < 4; turns++)
        {
            rows = [.. Enumerable.Range(0, rows[0].Length).Select(x => string.Concat(rows.Select(row => row[x]).Reverse()))];
            views.AddRange(string.Join(' ', rows), string.Join(' ', Enumerable.Reverse(rows)));
        }

        return views.Min(StringComparer.Ordinal)!;
    }
}
