/*
 * Follows the way from a room to a puzzle in close-up and back, for two kinds of controller: one
 * with a door and one with a devil's board. Each scene is a front part, Door or Devil, joined to
 * the common Rest. The test taps, steps back or solves at chosen frames, and then compares which
 * views are seen and whether the level is locked, free or won.
 */
using Quorvik.Module;
using Tamsel;
using Xunit;

namespace Tests;

public class DoorPuzzleTests
{
    /// <summary>
    /// The Frame element is left open here and closed by Rest, so this text is no valid scene
    /// alone.
    /// </summary>
    private const string Door = """
        <object name="Frame">
          <DoorPuzzleController world="#Room" puzzle="#CloseUp" fade="#Fade" doorAnim="#Door" startAndEndImages="#Before #After"/>
          <object name="Room">
            <object use="PuzzleStand"><DoorPuzzleStand controller="#Frame"/></object>
            <object name="Door" use="PuzzleDoor" at="0 6"/>
            <object name="Before"/><object name="After" hidden="true"/>
          </object>
        """;

    /// <summary>
    /// Has the same names as Door for the room and for the pictures before and after, so that one
    /// test can read both. It is also closed by Rest.
    /// </summary>
    private const string Devil = """
        <object name="Frame">
          <DevilsBoardPuzzleController world="#Room" puzzle="#CloseUp" fade="#Fade" devilsBoard="#Board"/>
          <object name="Room">
            <object name="Board" sprite="Doll" at="0 1">
              <DevilsBoard closedEye="#Before" openedEye="#After" effect="#Glow" openEyeSound="SteppingStones/TakeOff" effectSound="SteppingStones/TakeOff"/>
            </object>
            <object name="Before"/><object name="After" hidden="true"/><object name="Glow" hidden="true"/>
          </object>
        """;

    /// <summary>
    /// The close-up begins hidden, and the cloth of the fade too, so a case starts in the open
    /// room.
    /// </summary>
    private const string Rest = """
          <object name="CloseUp" hidden="true"><DoorPuzzle controller="#Frame"/><BackKeyCloser close="#Frame.ClosePuzzle"/></object>
          <object name="Fade"><Canvas/><FadeCanvas fade="#Cloth"/><object name="Cloth" hidden="true"><CanvasGroup/></object></object>
        </object>
        """;

    /// <summary>A number waits for so many frames.</summary>
    [Theory]
    [InlineData(Door, "tap 20", "Room Before locked")]
    [InlineData(Door, "tap 40", "CloseUp locked")]
    [InlineData(Door, "tap 20 tap 45", "CloseUp free")]
    [InlineData(Door, "tap 40 back 70", "CloseUp free")] // not during the fade
    [InlineData(Door, "tap 70 back 70", "Room Before free")]
    [InlineData(Door, "tap 70 back 70 tap 70", "CloseUp free")]
    [InlineData(Door, "tap 70 solve back 145", "Room After locked")]
    [InlineData(Door, "tap 70 back 10 solve 25", "CloseUp locked")] // the last move ends during the step back
    [InlineData(Door, "tap 70 back 10 solve 145", "Room After locked")]
    [InlineData(Door, "tap 70 solve 160", "Room After won")]
    [InlineData(Devil, "tap 70 solve 140", "Room Before locked")]
    [InlineData(Devil, "tap 70 solve 260", "Room After locked")]
    [InlineData(Devil, "tap 70 solve 285", "Room After won")]
    public void The_stand_leads_to_the_puzzle_and_its_solution_back_to_the_room(string frame, string moves, string expected)
    {
        using Stage stage = new(frame + Rest);
        // A command takes no time of its own beyond the tap; the number after it decides how far
        // the fade has come. After a tap the room is still seen at 20 frames, the close-up at 40,
        // and input is free at 65.
        foreach (string move in moves.Split(' '))
        {
            switch (move)
            {
                case "tap": stage.Play("1 down 0 1, 1 up"); break;
                // The back key and the solution are called directly, so they arrive even while
                // input is locked, which is just what some rows try.
                case "back": ((IBackKeyTarget)stage.Get<BackKeyCloser>()).OnBackKey(); break;
                case "solve": stage.Get<DoorPuzzle>().Complete(1); break;
                default: stage.Play($"wait {move}"); break;
            }
        }

        // ActiveInScene also asks the parents, so Before and After drop out as soon as the Room is
        // hidden.
        IEnumerable<string> seen = "Room CloseUp Before After".Split(' ').Where(name => stage[name].ActiveInScene);
        // Completion goes before the lock, so a won level is never told as locked.
        Assert.Equal(expected, $"{string.Join(' ', seen)} {(stage.Level.IsComplete ? "won" : stage.Level.disableInput ? "locked" : "free")}");
    }
}
