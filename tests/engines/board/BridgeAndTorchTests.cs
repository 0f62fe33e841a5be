/*
 * Acts out the bridge puzzle with one finger: travellers are dragged to the waiting places, and a
 * button sends them across. Each case is a short script that the test turns into finger moves, one
 * after the other on the same stage. At the end it compares where all three stand, the minutes
 * left and the outcome.
 */
using Platform.Input;
using Tamsel;
using Xunit;

namespace Tests;

public class BridgeAndTorchTests
{
    /// <summary>A needs 1 minute, B 2 and C 3; there are 6.</summary>
    private const string Bridge = """
        <object name="Bridge">
          <CrossingBridgePuzzle StartTime="6" RemainTime="#Minutes" goButton="#Go" backButton="#Back" torch="#Torch" fire="#Torch" world="#Folk"
              startPoint="#P0" endPoint="#P2" goalPoses="#Rest0 #Rest1"/>
          <object name="Minutes"><AnimationNumber/></object>
          <object name="Torch"/>
          <object name="Go" sprite="Doll" at="6 0"><TapAndAction interaction="Touch"/></object>
          <object name="Back" use="#Go"/>
          <object name="P0" at="0 -4"><CrossingBridgePutPlace col="#P0"/><BoxCollider size="2 2"/></object>
          <object name="P1" use="#P0" at="3 -4"><CrossingBridgePutPlace id="1"/></object>
          <object name="P2" use="#P0" at="0 2"><CrossingBridgePutPlace id="2"/></object>
          <object name="Folk">
            <object name="Rest0" at="-4 6"/><object name="Rest1" at="4 6"/>
            <object name="A" use="Traveller" at="-4 -10"><BoxCollider offset="0 0"/></object>
            <object name="B" use="#A" at="0 -10"><CrossingBridgeUnit Time="2"/></object>
            <object name="C" use="#A" at="4 -10"><CrossingBridgeUnit Time="3"/></object>
          </object>
        </object>
        """;

    /// <summary>
    /// The winning case spends 3 minutes on A and C, 1 on A coming back and 2 on A and B, which is
    /// exactly 6. In the last case B uses 4 on the way over and back, so C has 2 of the 3 needed:
    /// from y -4 towards y 2 that is 4 of 6 units, and C stops at y 0.
    /// </summary>
    [Theory]
    [InlineData("A 0 -4, B 0 -4", "A 0 -4, B 0 -10, C 4 -10: 6 Open")] // a place holds one
    [InlineData("A 0 -4, A 3 -4, go", "A -4 6, B 0 -10, C 4 -10: 5 Open")]
    [InlineData("A 0 -4, A 0 2, go", "A -4 -10, B 0 -10, C 4 -10: 6 Open")] // the far places are closed, and nobody is left to go
    [InlineData("A 0 -4, C 3 -4, go, B 0 2", "A -4 6, B 0 -10, C 4 6: 3 Open")] // the slower counts; B is without the torch
    [InlineData("A 0 -4, C 3 -4, go, A 0 2, go, B 0 -4, A 3 -4, go", "A -12 6, B -12 6, C -12 6: 0 Won")] // to the minute
    [InlineData("C 0 -4, go, C 0 2, go", "A -4 -10, B 0 -10, C 4 -10: 0 Lost")]
    [InlineData("B 0 -4, go, B 0 2, go, C 0 -4, go", "A -4 -10, B 0 -10, C 0 0: 0 Lost")] // two thirds of the way
    public void Two_cross_with_the_torch_at_the_pace_of_the_slower(string moves, string expected)
    {
        using Stage stage = new(Bridge);
        // Splitting at the first space only keeps both coordinates together: "A 0 -4" becomes "A"
        // and "0 -4", while "go" stays a single part.
        foreach (string[] move in moves.Split(", ").Select(move => move.Split(' ', 2)))
        {
            // The finger goes down where the traveller stands now, since earlier moves may have
            // shifted it. Cutting two characters removes the name and its space, so names must be
            // one letter long. A "go" taps 6 0 for either direction and waits out the crossing.
            stage.Play(move is [var name, var to] ? $"1 down {stage.PlacesOf(name)[2..]}, 1 to {to}, 1 up" : "1 down 6 0, 1 up, wait 260");
        }

        int minutes = stage.Get<CrossingBridgePuzzle>().RemainTime.value;
        Assert.Equal(expected, $"{stage.PlacesOf("A", "B", "C")}: {minutes} {((IPlayable)stage.Level).Outcome}");
    }
}
