using Tamsel;
using Xunit;

namespace Tests;

public class SokobanCastleTests
{
    /// <summary>A move is R, L, U or D, or u for an undo. P is the hero, C a statue, s a sword, e an enemy and W a wall; o are switches, and g is the
    /// goal. The result tells the board, the lamps, the sword in his hand and which position that is.</summary>
    [Theory]
    [InlineData("PCo.g", "R", ".PC.. 1 bare 2 open")]
    [InlineData("PCo.g", "RR", "..PC. 1 bare 3 open")] // now he stands on it himself
    [InlineData("PCo.g", "RRR", "...PC 0 bare 4 open")]
    [InlineData("PCo.g", "RRu", ".PC.. 1 bare 2 open")]
    [InlineData("PeW.g", "R", "PeW.. 0 bare 1 open")]
    [InlineData("sPe.g", "LR", ".Pe.. 0 armed 3 open")]
    [InlineData("sPe.g", "LRR", ".P... 0 bare 4 open")] // the blow is no step
    [InlineData("sPe.g", "LRRu", ".Pe.. 0 armed 3 open")] // and he keeps the sword that an undo gives back
    [InlineData("sPe.g", "LRRuuu", "sPe.. 0 bare 1 open")]
    [InlineData("PW.og", "R", "PW... 0 bare 1 open")]
    [InlineData("Po..g", "RRRR", "....P 0 bare 5 open")] // the goal is no use while the door is shut
    [InlineData("*P..g", "RRR", "C...P 1 bare 4 won")] // a switch that is pressed from the start
    [InlineData("P...G", "RRRR", "....P 1 bare 5 won")] // a switch under the goal
    public void Switches_open_the_door_and_a_sword_beats_one_enemy(string row, string moves, string expected)
    {
        string Layer(Func<char, string> name) => string.Join(' ', row.Select(name));
        using Stage stage = new($"""
            <object name="Floor">
              <SokobanCastle gridSize="5 2" tileSize="2 2" goalPos="4 0" door="#Gate"/>
              <board cell="2">
                . . . . .
                {Layer(sign => sign is 'o' or '*' or 'G' ? "o" : ".")}
                <object name="o"><SokobanSwitch switchTarget="#Lamp"/></object>
              </board>
              <board cell="2">
                W W W W W
                {Layer(sign => sign == '*' ? "C" : "PCseW".Contains(sign) ? $"{sign}" : ".")}
                <object name="P"><SokobanPlayer anim="#P"/><SimpleAnimationController/><NoiseDead/>
                  <ClipPlayer><clip name="Default"/><clip name="Attack"><key at="0.7"/></clip></ClipPlayer></object>
                <object name="C"><SokobanObstacle type="Cup"/></object>
                <object name="s"><SokobanObstacle type="Sword"/></object>
                <object name="e"><SokobanObstacle type="Enemy"/><NoiseDead/></object>
                <object name="W"><SokobanObstacle type="Wall"/></object>
              </board>
            </object>
            <object name="Lamp" sprite="Doll"><SokobanSwitchTarget sr="#Lamp" onImage="Doll/Body" offImage="Doll/Head"/></object>
            <object name="Gate" sprite="Doll"><SokobanDoor switchTargets="#Lamp" lockedImage="#Bolt" doorDead="#Gate"/><NoiseDead/><object name="Bolt"/></object>
            """, """<Level soundList="Wall Beep, PickItem Beep, Attack Beep, Switch Beep, Door Beep, Push Beep, Success Beep"/>""");
        SokobanCastle board = stage.Get<SokobanCastle>();
        foreach (char move in moves)
        {
            if (move == 'u')
            {
                board.Undo();
            }
            else
            {
                stage.Drag("0 0 to " + move switch { 'R' => "2 0", 'L' => "-2 0", 'U' => "0 2", _ => "0 -2" });
            }

            stage.Run(34);
        }

        stage.Run(90);
        string cells = Stage.Rows(5, 1, pos => pos == board.player.Pos ? "P" : board.GetObstacle(pos)?.Object.Name ?? ".");
        string hand = board.player.HasSword ? "armed" : "bare";
        Assert.Equal(expected, $"{cells} {(board.door.IsOpen ? 1 : 0)} {hand} {board.historyIndex} {(stage.Level.IsComplete ? "won" : "open")}");
    }
}
