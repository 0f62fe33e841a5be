/*
 * Tests three puzzles of the mansion: a memory game on three keys, a pair of scales and a rhythm
 * game. Each has its markup in a constant, and the memory game also needs the frame with the door
 * controller and the fade. The tests play finger scripts or drags on a fresh stage, wait until the
 * puzzle has reacted, and compare its own state with the expected one.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class MansionPuzzleTests
{
    /// <summary>
    /// The memory game names this frame as its controller, and the frame names the game as its
    /// puzzle, so the two pieces of markup only work together.
    /// </summary>
    private const string Frame = """
        <object name="Frame"><DoorPuzzleController world="#Frame" puzzle="#Game" fade="#Fade"/></object>
        <object name="Fade"><Canvas/><FadeCanvas fade="#Cloth"/><object name="Cloth" hidden="true"><CanvasGroup/></object></object>
        """;

    /// <summary>Keys 1 to 3 lie at x -3, 0 and 3. The tune is 1, 1 again, the chord 2 3, and 1.</summary>
    private const string Memory = Frame + """
        <object name="Game">
          <MemoryGameController controller="#Frame" startButton="#Start" buttonController="#Keys"
              startSound="SteppingStones/TakeOff" endSound="SteppingStones/TakeOff" missSound="SteppingStones/TakeOff">
            <nodes ids="1"/><nodes ids="1"/><nodes ids="2 3"/><nodes ids="1"/>
          </MemoryGameController>
          <object name="Start"><MemoryGameStartButton controller="#Game" buttonOn="#Start"/></object>
          <object name="Keys">
            <MemoryGameButtonController controller="#Game" buttons="#Keys"/><BoxCollider size="12 4" offset="0 0"/>
            <object name="A" sprite="Doll" at="-3 0">
              <MemoryGameButton id="1" col="#A" sr="#A" spriteOn="Doll" spriteOff="Doll"/><BoxCollider size="2 2" offset="0 0"/>
            </object>
            <object name="B" use="#A" at="0 0"><MemoryGameButton id="2"/></object>
            <object name="C" use="#A" at="3 0"><MemoryGameButton id="3"/></object>
          </object>
        </object>
        """;

    /// <summary>
    /// Plays the first two steps of the tune, which are both key 1 at x -3. Cases that go on to the
    /// chord begin with it.
    /// </summary>
    private const string FirstKeyTwice = "1 down -3 0, 1 up, 1 down -3 0, 1 up, ";

    /// <summary>
    /// The weights are chosen so that the two lighter ones together match the heaviest: 3 + 9 = 12.
    /// </summary>
    private const string Scales = """
        <object use="BalanceScales" at="0 5"/>
        <object name="A" at="-4 -6">
          <MansionBalanceWeight interaction="Drag" IsBackToPosition="true" balance="#BalanceScales" Weight="3"/><BoxCollider size="1 1" offset="0 0"/>
        </object>
        <object name="B" use="#A" at="0 -6"><MansionBalanceWeight Weight="9"/></object>
        <object name="C" use="#A" at="4 -6"><MansionBalanceWeight Weight="12"/></object>
        """;

    /// <summary>The rhythm is beat, rest, beat; a slot takes 30 frames, and the first is on the line after 30.</summary>
    private const string Rhythm = """
        <object name="Game">
          <RhythmGame noteDatas="true false true" speed="6" startLen="3" line="#Game" noteContainer="#Row" notes="#Slot" other="#Game"
              sound="SteppingStones/TakeOff" playButton="#Button" buttonUp="#Up" buttonDown="#Down" tapArea="#Game"/>
          <BoxCollider size="4 4" offset="0 0"/>
          <object name="Row">
            <object name="Slot">
              <RhythmGameNote noteOn="#On" noteOff="#Off" highlight="#Flash"/><object name="On"/><object name="Off"/><object name="Flash"/>
            </object>
          </object>
          <object name="Button"><TapAndAction/></object><object name="Up"/><object name="Down"/>
        </object>
        """;

    /// <summary>
    /// The turn is the number of steps done so far. A wrong key sets it back to 0, but a press in a
    /// gap changes nothing: the keys are 2 wide and 3 apart, so x 1.5 lies between the one that
    /// ends at 1 and the one that begins at 2. The chord needs both keys held by two fingers.
    /// </summary>
    [Theory]
    [InlineData(FirstKeyTwice + "wait 1", 2)] // a key that is still lit serves the next step
    [InlineData(FirstKeyTwice + "1 down -3 0, 1 up", 2)] // and is no mistake otherwise
    [InlineData("1 down -3 0, 1 up, 1 down 3 0, 1 up", 0)]
    [InlineData("1 down -3 0, 1 up, 1 down 1.5 0, 1 up", 1)] // between two keys
    [InlineData(FirstKeyTwice + "1 down 3 0, 2 down 0 0", 3)]
    [InlineData(FirstKeyTwice + "1 down 3 0, 1 up, 1 down 0 0", 0)] // a chord with one finger
    public void The_memory_game_counts_the_steps_that_were_repeated(string fingers, int turn)
    {
        using Stage stage = new(Memory);
        stage.Play($"wait 1, {fingers}, wait 2");
        Assert.Equal(turn, stage.Get<MemoryGameController>().turn);
    }

    /// <summary>
    /// A positive angle means that the left plate is heavier. With 3 against 12 the scales tilt to
    /// -15.9, and with 21 against nothing they stop at 30. The lamp needs equal weights that are
    /// not zero, as 3 + 9 against 12. A drag cut short by a pause lays nothing on the plate.
    /// </summary>
    [Theory]
    [InlineData("0 -6 to 0 -9", "0.0 dark")] // empty plates are not balanced
    [InlineData("-4 -6 to -4 1, 4 -6 to 4 1", "-15.9 dark")]
    [InlineData("0 -6 to -4 1, 4 -6 to -4 1", "30.0 dark")] // no further than its stop
    [InlineData("-4 -6 to -4 1, 0 -6 to -4 1, 4 -6 to 4 1", "0.0 lit")]
    [InlineData("-4 -6 to -4 1, -4 0 to 0 -9", "0.0 dark")] // taken off again
    [InlineData("-4 -6 to -4 1 pause", "0.0 dark")]
    public void The_scales_tilt_by_the_difference(string moves, string expected)
    {
        using Stage stage = new(Scales);
        stage.Drag(moves);
        stage.Run(120);
        MansionBalance scales = stage.Get<MansionBalance>();
        // Adding 0 turns a negative zero into a plain one, which would otherwise be printed as
        // "-0.0" and fail the comparison.
        Assert.Equal(expected, FormattableString.Invariant($"{scales.targetRot + 0:0.0} {(scales.headOn.Active ? "lit" : "dark")}"));
    }

    /// <summary>
    /// A tap takes two frames, one down and one up, so a wait of 58 after it puts the next one 60
    /// frames later, on the second beat at 90. In the second case the taps come 12 frames early,
    /// again at once, and 10 frames late, and still count. The tap area reaches only 2 units from
    /// the middle, so 5 5 misses it.
    /// </summary>
    [Theory]
    [InlineData("wait 30, tap, wait 58, tap", true)]
    [InlineData("wait 18, tap, tap, wait 78, tap", true)] // early, twice and late
    [InlineData("wait 30, tap, wait 28, tap, wait 28, tap", false)] // on the rest
    [InlineData("wait 30, tap, wait 58, 1 down 5 5, 1 up", false)] // beside the tap area
    public void A_rhythm_must_be_tapped_back_with_its_rests(string fingers, bool isRight)
    {
        using Stage stage = new(Rhythm);
        RhythmGame game = stage.Get<RhythmGame>();
        stage.Run(1);
        // The slots start to move only with this call, so the waits in the script count from here.
        game.OnPressPlayButton();
        // The last 120 frames let the remaining slots pass the line, so that the round is judged
        // before it is read.
        stage.Play(fingers.Replace("tap", "1 down 0 0, 1 up", StringComparison.Ordinal) + ", wait 120");
        // After a failed round the raised button is back for another try; after a right one it
        // stays away.
        Assert.Equal((isRight, !isRight), (game.CheckComplete(), game.buttonUp.Active));
    }
}
