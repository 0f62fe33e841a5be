/*
 * Lets the path finder search small boards written as text and compares the cells of the way it
 * returns. Each case turns its board into a map of character codes, gives each code a cost, and
 * then calls Find with a list that receives the way from start to goal. The cases cover diagonal
 * steps, walls, costly ground, a goal that need only be reached from beside it, and a limit on the
 * search.
 */
using Platform.Scene;
using Quorvik.Module;
using Xunit;

namespace Tests;

public sealed class PathFinderTests
{
    /// <summary>On the boards "#" is a wall, "~" mud that costs 30 more to leave, S the start and G the goal. Ways are told as cells, column
    /// first, both from 0, rows from above.</summary>
    [Theory]
    [InlineData("S...G", false, false, 1000, "00 10 20 30 40")]
    [InlineData("S.. .#. ..G", true, false, 1000, "00 01 12 22")]
    [InlineData("S#. .#. ..G", false, false, 1000, "00 01 02 12 22")]
    [InlineData("S~G ...", false, false, 1000, "00 01 11 21 20")]
    [InlineData("S#G .#.", true, false, 1000, "")]
    [InlineData("S..#", false, true, 1000, "00 10 20")]
    [InlineData("S.G", false, false, 1, "")]
    [InlineData("S.G", false, false, 3, "00 10 20")]
    public void The_cheapest_way_is_found(string board, bool isDiagonal, bool isNextToGoal, int most, string expected)
    {
        string[] rows = board.Split(' ');
        // The map is indexed by column first, while the text is read row by row.
        int[,] map = new int[rows[0].Length, rows.Length];
        (Cell start, Cell goal) = (default, new Cell(rows[0].Length - 1, 0));
        for (int y = 0; y < rows.Length; y++)
        {
            for (int x = 0; x < rows[y].Length; x++)
            {
                map[x, y] = rows[y][x];
                start = rows[y][x] == 'S' ? new Cell(x, y) : start;
                // Without a G the goal stays the last cell of the top row. In "S..#" that is the
                // wall at 30, so the way ends beside it at 20.
                goal = rows[y][x] == 'G' ? new Cell(x, y) : goal;
            }
        }

        // The limit counts too: for "S.G" a limit of 1 finds nothing, while 3 is enough.
        PathFinder finder = new() { IsDiagonalSearch = isDiagonal, MaxSearchCount = most };
        // A cost of -1 closes a cell. Mud adds 30, so "S~G ..." goes round it in four steps
        // instead of through it in two.
        finder.mapchipCostList = [.. ".SG~#".Select(chip => new MapchipCost { id = chip, cost = chip == '~' ? 30 : chip == '#' ? -1 : 0 })];
        finder.SetSearchPoints();
        finder.UpdateMap(map);

        List<Cell> way = [];
        Assert.Equal(expected != "", finder.Find(start, goal, way, isNextToGoal));
        // Where no way exists the list must stay empty. With diagonals the way 00 01 12 22 passes
        // the corner of the wall at 11.
        Assert.Equal(expected, string.Join(' ', way.Select(cell => $"{cell.X}{cell.Y}")));
    }

    [Fact]
    public void A_way_to_where_one_stands_is_one_cell_and_there_is_none_off_the_board()
    {
        // The single entry has id 0, which matches the zeros of a new map.
        PathFinder finder = new() { mapchipCostList = [new MapchipCost()] };
        finder.UpdateMap(new int[2, 2]);
        List<Cell> way = [];
        Assert.True(finder.Find(new Cell(1, 1), new Cell(1, 1), way, isNextToGoal: false));
        Assert.Equal([new Cell(1, 1)], way);
        Assert.False(finder.Find(new Cell(0, 0), new Cell(2, 0), way, isNextToGoal: false));
    }
}
