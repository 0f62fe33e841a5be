using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class MirrorMazeTests
{
    /// <summary>A follows the swipe and B mirrors it; s is the switch of the door d, x an enemy, and . has no floor. Rows are given from the top,
    /// and the result tells the cells of A and B.</summary>
    [Theory]
    [InlineData("AoooooB ooooooo", "1.2 0.9", "1 1, 5 1 open")]
    [InlineData("AoooooB ooooooo", "0.6 -1.1", "0 0, 6 0 open")]
    [InlineData("AoooooB ooooooo", "0.9 0.9", "0 1, 6 1 open")]
    [InlineData("AoooooB ooooooo", "5 0", "1 1, 5 1 open")] // one touch is one move
    [InlineData("A.ooooB ooooooo", "2 0, -2 0, -2 0", "0 1, 6 1 open")]
    [InlineData("AoB ooo", "2 0", "1 1, 2 1 won")] // both want the same cell
    [InlineData("AxoooB oooooo", "2 0", "1 1, 4 1 lost")]
    [InlineData("Ao.dB s.ooo", "2 0", "1 1, 4 1 open")] // the door is shut
    [InlineData("As.odoB ooooooo", "2 0, 2 0, 2 0", "1 1, 3 1 open")] // he stays on the switch against the wall
    [InlineData("As.odoB oooo.oo", "2 0, 2 0, 0 -2", "1 0, 5 0 open")] // the door pushes B back, and then he takes his own step
    [InlineData("B..A o..s d...", "0 -2, 0 -2", "3 1, 0 0 open")] // he is safe in the doorway while the switch is held
    public void One_swipe_moves_both_heroes(string map, string swipes, string expected)
    {
        string[] rows = map.Split(' ');
        string Layer(Func<char, string> name) => string.Join('\n', rows.Select(row => string.Join(' ', row.Select(name))));
        using Stage stage = new($"""
            <object>
              <MirrorMaze gridSize="{rows[0].Length} {rows.Length}" tileSize="1 1" hug="#Hug" floorTiles="Doll"/>
              <board>{Layer(sign => sign == '.' ? "." : "o")}
                <object name="o" sprite="Doll"><MirrorMazeFloor/></object>
              </board>
              <board>{Layer(sign => sign == 'o' ? "." : $"{sign}")}
                <object name="A"><MirrorMazePlayer/></object>
                <object name="B"><MirrorMazePlayer moveDir="-1 1"/></object>
                <object name="x"><MirrorMazeObject type="Enemy"/></object>
                <object name="d"><MirrorMazeObject type="Door" body="#Bars"/><object name="Bars"/></object>
                <object name="s"><MirrorMazeObject type="Switch" targetObject="#d" body="#Up" onImage="#Down"/><object name="Up"/><object name="Down"/></object>
              </board>
            </object>
            <object name="Hug" hidden="true"/>
            """);
        foreach (string swipe in swipes.Split(", "))
        {
            stage.Play($"1 down 0 0, 1 to {swipe}, wait 15, 1 up");
        }

        stage.Run(35);
        (Cell a, Cell b) = (stage["A"].Get<MirrorMazePlayer>()!.Pos, stage["B"].Get<MirrorMazePlayer>()!.Pos);
        Assert.Equal(expected, $"{a.X} {a.Y}, {b.X} {b.Y} {(stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "open")}");
    }
}
