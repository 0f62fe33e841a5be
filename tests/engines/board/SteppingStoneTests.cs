using Tamsel;
using Xunit;

namespace Tests;

public class SteppingStoneTests
{
    /// <summary>The hero begins on A and F is the goal. The layout may take stones away.</summary>
    private static string Pond(string layout) => $"""
        <object name="Stones">
          <StepGameController size="3 2" stage="{layout}" player="#Hero"/>
          <board cell="3">
            D E F
            A B C

            <object name="A" use="SteppingStone"><StepGamePoint sprites="Doll"/></object>
            <object name="B" use="#A"/><object name="C" use="#A"/><object name="D" use="#A"/><object name="E" use="#A"/>
            <object name="F" use="#A"><StepGamePoint IsGoal="true"/></object>
          </board>
        </object>
        <object name="Hero"><StepGamePlayer controller="#Stones" body="#Body" sounds="SteppingStones/TakeOff SteppingStones/Touchdown"/><object name="Body"/></object>
        """;

    /// <summary>A small letter is tapped during the jump before it. In the result @ is the hero, + a marked stone and o another one afloat.</summary>
    [Theory]
    [InlineData("", "", "+oo @+o right open")]
    [InlineData("", "E", "+oo @+o right open")] // diagonal
    [InlineData("", "C", "+oo @+o right open")] // too far
    [InlineData("", "BA", "o+o .@+ right open")] // no way back
    [InlineData("", "Bbd", "o+o .@+ right open")]
    [InlineData("", "DEB", "..o .@+ right open")]
    [InlineData("", "BED", "@.o ..o left lost")] // stuck
    [InlineData("", "BCF", "oo@ ... right lost")] // too early
    [InlineData("", "DEBCF", "..@ ... right won")]
    [InlineData("1 1 1 0 0 0", "BCF", "..@ ... right won")] // what the layout takes is not owed, and the goal stays
    [InlineData("1 0 1 0 1 1", "", ".oo @.o right lost")] // stuck from the start
    public void The_hero_must_leave_every_stone_before_the_goal(string layout, string taps, string expected)
    {
        using Stage stage = new(Pond(layout));
        foreach (char stone in taps)
        {
            stage.Run(char.IsUpper(stone) ? 40 : 2);
            stage.Play($"1 down {stage.PlacesOf($"{char.ToUpperInvariant(stone)}")[2..]}, 1 up");
        }

        stage.Run(40);
        StepGameController pond = stage.Get<StepGameController>();
        string rows = Stage.Rows(3, 2, pos => pos == pond.player.pos ? "@" : pond.GetStep(pos) switch
        {
            { marker.Active: true } => "+",
            { IsDead: true } => ".",
            _ => "o",
        });
        string end = stage.Level.IsComplete ? "won" : stage.Level.IsFinished ? "lost" : "open";
        Assert.Equal(expected, $"{rows} {(pond.player.body.LocalAngles.Y == 0 ? "right" : "left")} {end}");
    }
}
