using Tamsel;
using Xunit;

namespace Tests;

public class RingPuzzleTests
{
    /// <summary>Scaled by two, the rings end 2, 4 and 6 from the middle.</summary>
    private const string Dial = """
        <object name="Dial" scale="2">
          <RingPuzzle interaction="Drag" radiuses="1 2 3" rings="#Centre #Inner #Outer"/>
          <BoxCollider size="7 7" offset="0 0"/>
          <object name="Centre" sprite="Doll"><RingPuzzleRing spriteOn="Doll"/></object>
          <object name="Inner" use="#Centre"/>
          <object name="Outer" use="#Centre"><RingPuzzleRing CurrentRot="90"/></object>
        </object>
        """;

    [Theory]
    [InlineData("1 0 to 0 1", "0 0 90 open")] // the centre stays
    [InlineData("3 0 to 3 0.7", "0 0 90 open")] // 13 degrees fall back
    [InlineData("3 0 to 3 1.1", "0 30 90 open")] // 20 go on
    [InlineData("-3 1 to -3 -1", "0 30 90 open")] // across the seam of the angles
    [InlineData("3 0 to 0 3", "0 90 90 open")] // the rings fit only each other
    [InlineData("0 6.5 to 6.5 0", "0 0 0 solved")] // beyond the rim is the outer ring
    [InlineData("3 0 to -3 0, 5 0 to 0 5", "0 180 180 solved")]
    public void A_ring_follows_the_finger_and_settles_on_a_twelfth(string moves, string expected)
    {
        using Stage stage = new(Dial);
        stage.Drag(moves);
        string turns = string.Join(' ', stage.Get<RingPuzzle>().rings.Select(ring => ring.CurrentRot));
        Assert.Equal(expected, $"{turns} {(stage.Level.disableInput ? "solved" : "open")}");
    }
}
