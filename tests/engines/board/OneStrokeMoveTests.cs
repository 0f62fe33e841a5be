using Tamsel;
using Xunit;

namespace Tests;

public class OneStrokeMoveTests
{
    private const string Pieces = """
        <object name="K"><NoiseDead/>
          <OneStrokeMovePlayer dead="#K" shadow="#Dark" animAttack="#Armed" animCoward="#Bare" kingCoward="#Bare" kingAttack="#Armed"/>
          <object name="Dark"/>
          <object name="Bare"><SimpleAnimationController/><ClipPlayer><clip name="Default"/><clip name="Walk"/></ClipPlayer></object>
          <object name="Armed" hidden="true"><SimpleAnimationController/><ClipPlayer><clip name="Default"/><clip name="AttackIdle"/><clip name="AttackDown"/></ClipPlayer></object>
        </object>
        <object name="L" use="#K"/>
        <object name="g"><NoiseDead/><OneStrokeMoveGem dead="#g"/></object>
        <object name="s"><NoiseDead/><OneStrokeMoveGem dead="#s" type="Sword"/></object>
        <object name="e"><NoiseDead/><OneStrokeMoveGem dead="#e" type="Enemy"/></object>
        """;

    /// <summary>The door is at the upper right. A tap is a cell's x and y, and with "!" the next one comes during the step. The result is the
    /// king's cell, how many things are left, and whether he may go on.</summary>
    [Theory]
    [InlineData(". . . / . . . / K . g", "10 20", "20 0 on")]
    [InlineData(". . . / . . . / K . g", "11 20 00", "00 1 on")] // slantwise, too far, himself
    [InlineData(". . . / . . . / K . g", "10! 20", "10 1 on")]
    [InlineData(". . . / . . . / K . g", "10 00 01", "10 1 on")] // no way back
    [InlineData(". . . / . . . / K . g", "10 20 21 22", "22 0 won")]
    [InlineData(". . . / . . . / K . g", "01 02 12 22 21 20", "20 0 on")] // past the locked door
    [InlineData(". . . / . . . / K . g", "01 11 10 20 21 22", "22 0 won")]
    [InlineData(". . g / . . . / K . .", "10 20 21 22", "22 0 won")] // the last gem lies before the door
    [InlineData("g . . / . . . / K . .", "01 11 10 20 21 22 12 02", "02 0 lost")] // no tile left
    [InlineData(". . . / . . . / K e g", "10", "10 2 lost")]
    [InlineData(". . . / s e . / K . g", "01 11", "11 1 on")]
    [InlineData("g . . / s e e / K . .", "01 11 21", "21 2 lost")] // one sword, one enemy
    [InlineData("g . . / s s e / K e .", "01 11 10", "10 2 on")] // a second sword is used up
    public void Every_tile_bears_him_once(string items, string taps, string expected) => Assert.Equal(expected, Play("OneStrokeMovePuzzle", items, taps, ""));

    [Fact]
    public void Who_strikes_and_stops_keeps_his_tile() =>
        Assert.Equal("01 1 on", Play("OneStrokeMovePuzzle", ". . . / s e . / K . g", "01 11", "IsAttackAndStop=\"true\""));

    [Theory]
    [InlineData("L . . / . . . / K . g", "02 12", "12 1 on")]
    [InlineData("L . . / . . . / K . g", "01 11 02 12 00", "12 1 on")] // the first one's old tile is gone
    [InlineData("L . . / . . . / . K g", "00 01 11 12 02 22", "22 1 on")] // a tap on one who is boxed in changes nothing
    public void A_tap_gives_another_walker_the_next_step(string items, string taps, string expected) =>
        Assert.Equal(expected, Play("OneStrokeMovePuzzleMulti", items, taps, "players=\"#K #L\""));

    private static string Play(string kind, string items, string taps, string fields)
    {
        using Stage stage = new($"""
            <object name="Hall">
              <{kind} gridSize="3 3" tileSize="2 2" GoalPos="2 2" player="#K" doorDead="#Door" {fields}/>
              <object name="Door"><NoiseDead/></object>
              <board cell="2">
                F F F
                F F F
                F F F
                <object name="F"><NoiseDead/><OneStrokeMoveFloor dead="#F" selector="#Glow"/><object name="Glow" hidden="true"/></object>
              </board>
              <board cell="2">
                {items.Replace('/', '\n')}
                {Pieces}
              </board>
            </object>
            """);
        foreach (string tap in taps.Split(' '))
        {
            stage.Play($"wait 1, 1 down {(tap[0] - '1') * 2} {(tap[1] - '1') * 2}, 1 up, wait {(tap.EndsWith('!') ? 5 : 60)}");
        }

        stage.Run(180);
        OneStrokeMovePuzzle board = stage.Get<OneStrokeMovePuzzle>();
        string state = stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "on";
        return $"{board.player.pos.X}{board.player.pos.Y} {board.items.Count(item => !item.IsDead)} {state}";
    }
}
