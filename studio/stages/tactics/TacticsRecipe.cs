using System.Globalization;
using Platform.Scene;
using Tamsel;

namespace Studio;

/// <summary>What a row of TacticsStages.tsv asks of a stage.</summary>
/// <param name="Id">The number of its file.</param>
/// <param name="Friends">"Abel Patrick*2": the number is the strength.</param>
/// <param name="Board">Columns and rows, "4x4"; or the board itself, top row first, with "o" for a hole, "#" for a rock and the hearts of a foe.</param>
/// <param name="Obstacles">"o##": the holes and rocks to place.</param>
/// <param name="Hearts">Those of the largest foe.</param>
/// <param name="Chain">How many friends in a row must stand where the foe of the one before has fallen.</param>
/// <param name="Share">How often a simple player shall win, in percent.</param>
/// <param name="Seed">Another one gives another stage.</param>
internal sealed record TacticsRecipe(int Id, string Friends, string Board, string Obstacles, int Hearts, int Chain, double Share, int Seed)
{
    public bool IsDrawn => !Board.Contains('x');

    public Cell Size => IsDrawn ? new Cell(Board.Split(' ')[0].Length, Board.Split(' ').Length) : new Cell(Number(Board[..1]), Number(Board[2..]));

    public static TacticsRecipe Read(string[] row) => row.Length <= 4
        ? new TacticsRecipe(Number(row[0]), row[2], row[3], "", 0, 0, 0, 0)
        : new TacticsRecipe(Number(row[0]), row[2], row[3], row[4].Trim('-'), Number(row[5]), Number(row[6]),
            double.Parse(row[7], CultureInfo.InvariantCulture), Number(row[8]));

    public static TacticsObstacleData ObstacleOf(char sign, Cell pos) =>
        new() { type = sign == '#' ? TacticsObstacleData.Type.Rock : TacticsObstacleData.Type.Hole, pos = pos };

    public List<TacticsPlayerData> CreatePlayers() => [.. Friends.Split(' ').Select(word => word.Split('*')).Select(words => new TacticsPlayerData
    {
        type = Enum.TryParse(words[0], out TacticsPlayerData.Type type) ? type : throw new FormatException($"{words[0]} is no friend"),
        attack = words.Length > 1 ? Number(words[1]) : 1,
    })];

    /// <summary>The stage of a board that is drawn in the table, without its solution.</summary>
    public TacticsGameStageData CreateDrawn()
    {
        (char Sign, Cell Pos)[] tiles = [.. Board.Split(' ').Reverse().SelectMany((row, y) => row.Select((sign, x) => (sign, new Cell(x, y))))];
        return new TacticsGameStageData
        {
            size = Size,
            players = CreatePlayers(),
            enemies = [.. tiles.Where(tile => char.IsDigit(tile.Sign)).Select(tile => TacticsEnemyData.Fresh(tile.Pos, tile.Sign - '0'))],
            obstacles = [.. tiles.Where(tile => tile.Sign is 'o' or '#').Select(tile => ObstacleOf(tile.Sign, tile.Pos))],
        };
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
