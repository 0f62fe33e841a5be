/*
 * Plays taps on a six-row pile and compares where the pieces come to rest. One test sends the taps
 * through the stage, then turns the grid into text by object name and adds the outcome; the other
 * taps while pieces are still falling. Both build a new stage from the same pile, so no case sees
 * another's changes.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class BreakBlockTests
{
    /// <summary>A is a hook that hangs on X. C lies in the hook, and so can fall only after A, which can fall only after X.</summary>
    private const string Pile = """
        <object name="Blinker" hidden="true"/>
        <object name="Before"/>
        <object name="After" hidden="true"/>
        <object name="Pile">
          <DragonBreakBlockGame gridSize="3 6" tileSize="2 2" CompleteLine="3" blinkerTemplate="#Blinker" defaultCharas="#Before" completeCharas="#After"/>
          <object name="C" at="-2 -1"><BreakBlock Size="1 3" data="true true true"/></object>
          <object name="A" at="-2 -3"><BreakBlock Size="3 4" data="true true false false true false false true false false true true"/></object>
          <object name="X" at="2 1"><BreakBlock/></object>
          <object name="B" at="2 -5"><BreakBlock Size="1 3" data="true true true"/></object>
          <object name="D" at="-2 5"><BreakBlock/></object>
        </object>
        """;

    [Theory]
    [InlineData("0 5", "D.. CAA CAX CAB AAB ..B open")] // an empty cell
    [InlineData("2 1", "... D.. CAA CAB CAB AAB open")] // one thing too many on the line
    [InlineData("2 1, -2 3", "... ... CAA CAB CAB AAB won")]
    [InlineData("0 1", "... ... D.X C.B C.B C.B lost")]
    public void Pieces_fall_until_all_of_them_rest(string taps, string expected)
    {
        using Stage stage = new(Pile);
        foreach (string tap in taps.Split(", "))
        {
            // The long wait lets the fall end before the next tap or the reading of the grid; a
            // tap that came sooner would be ignored, as the test below shows.
            stage.Play($"wait 1, 1 down {tap}, 1 up, wait 100");
        }

        BreakBlockGame pile = stage.Get<BreakBlockGame>();
        string rows = Stage.Rows(3, 6, cell => pile.GetBlock(cell)?.Object.Name ?? ".");
        // After is hidden at first, so its being active marks the win. It is asked first, and only
        // then does disabled input count as a loss.
        Assert.Equal(expected, $"{rows} {(stage["After"].Active ? "won" : stage.Level.disableInput ? "lost" : "open")}");
    }

    [Fact]
    public void A_tap_during_the_fall_breaks_nothing()
    {
        using Stage stage = new(Pile);
        // B stands on the floor and does not move when X goes, so 2 -5 hits it at either moment
        // and only the timing can save it.
        stage.Play("wait 1, 1 down 2 1, 1 up, wait 2, 1 down 2 -5, 1 up, wait 60");
        Assert.True(stage["B"].Active);
    }
}
