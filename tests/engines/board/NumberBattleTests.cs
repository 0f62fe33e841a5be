using Tamsel;
using Xunit;

namespace Tests;

public class NumberBattleTests
{
    /// <summary>The hero has 10 and the goal is at the upper right. A tap is a cell's x and y, and with "!" the next one comes during the hop.
    /// The result is the numbers that are left, from the lower left on.</summary>
    [Theory]
    [InlineData(". . . / . . . / H e6 .", "10", "16 Idle")]
    [InlineData(". . . / . . . / H e30 .", "10", "40 Failed")]
    [InlineData(". . . / . . . / H e10 .", "10", "0 Failed")] // equal numbers
    [InlineData(". . . / . . . / H x4 e30", "10 20", "70 Idle")]
    [InlineData("e6 . . / e6 e30 . / H b10 e6", "10", "10 6 20 6 Idle")] // a bomb reaches only its four neighbours
    [InlineData(". . . / . e6 . / H . e6", "11 20 00", "10 6 6 Idle")] // slantwise, too far, himself
    [InlineData(". . . / . . . / H . e6", "10! 20", "10 6 Idle")]
    [InlineData(". . . / e6 . . / H . .", "10 00 01", "10 6 Idle")] // no way back
    [InlineData(". . . / . . . / H . .", "01 11 21 20 10", "10 Failed")] // no floor left
    [InlineData(". . e6 / . . . / H . .", "10 20 21 22", " Complete")]
    [InlineData(". . e30 / . . . / H . .", "10 20 21 22", "40 Failed")] // the goal's guard comes first
    public void The_hero_hops_to_a_neighbour_and_meets_what_is_there(string units, string taps, string expected)
    {
        using Stage stage = new($"""
            <object name="Roof">
              <MathBattleController gridSize="3 3" tileSize="2 2" goalPos="2 2"/>
              <board cell="2">
                F F F
                F F F
                F F F
                <object name="F"><NoiseDead/><MathBattleFloor highlight="#Glow" dead="#F"/><object name="Glow"/></object>
              </board>
              <board cell="2">
                {units.Replace('/', '\n')}
                <object name="H"><NoiseDead/><MathBattlePlayer val="10" jumpCurve="0 0, 1 0" textNum="#N" dead="#H"/><object name="N"><Label/></object></object>
                <object name="e6"><NoiseDead/><MathBattleUnit val="6" textNum="#N" dead="#e6"/><object name="N"><Label/></object></object>
                <object name="e10" use="#e6"><MathBattleUnit val="10"/></object>
                <object name="e30" use="#e6"><MathBattleUnit val="30"/></object>
                <object name="x4" use="#e6"><MathBattleUnit type="Multiple" val="4"/></object>
                <object name="b10" use="#e6"><MathBattleUnit type="Damage" val="10"/></object>
              </board>
            </object>
            """);
        foreach (string tap in taps.Split(' '))
        {
            stage.Play($"wait 1, 1 down {(tap[0] - '1') * 2} {(tap[1] - '1') * 2}, 1 up, wait {(tap.EndsWith('!') ? 5 : 110)}");
        }

        MathBattleController board = stage.Get<MathBattleController>();
        Assert.Equal(expected, $"{string.Join(' ', board.units.Where(unit => !unit.IsDead).Select(unit => unit.val))} {board.state}");
    }
}
