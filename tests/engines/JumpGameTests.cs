/*
 * Plays the jump game on a small course written as markup: a start, a goal three units higher, a
 * key, a door and a hero. The course method takes extra attributes for the hero, so one layout
 * serves a plain goal, a locked door and a flying postman. Each test builds a stage, runs it a
 * frame so that the objects have started, calls Jump and then reads the level or the hero.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class JumpGameTests
{
    /// <summary>The goal is one jump above the start, and the key lies on it.</summary>
    private static string Course(string more) => $"""
        <object name="Climb">
          <object name="Start" physics="Floor"><BoxCollider size="4 0.4" offset="0 -0.2"/></object>
          <object name="Goal" at="0 3" physics="Floor"><JumpGamePlatform type="2"/><BoxCollider size="4 0.4" offset="0 -0.2"/></object>
          <object name="Prize" at="0 3"><BoxCollider size="2 2" trigger="true"/></object>
          <object name="Lock" sprite="Doll"><NoiseDead/></object>
          <object name="Postman" sprite="Doll" hidden="true"><ClipPlayer><clip name="Flying"/></ClipPlayer><SimpleAnimationController/><NoiseDead/></object>
          <object name="Hero">
            <ClipPlayer><clip name="Jump"/></ClipPlayer>
            <SimpleAnimationController/>
            <JumpGamePlayer anim="#Hero" jumpHeight="3.5" jumpTime="0.5" jumpCurve="0 0, 1 1" defaultParent="#Climb" scrollTarget="#Hero" {more}/>
          </object>
        </object>
        """;

    [Theory]
    [InlineData("", 1, true)]
    [InlineData("IsDoorLocked='true' keyCol='#Prize' doorDead='#Lock'", 1, false)] // the landing that takes the key does not win
    [InlineData("IsDoorLocked='true' keyCol='#Prize' doorDead='#Lock'", 2, true)]
    [InlineData("ScrollAndComplete='true' kai='#Postman' kaiAnim='#Postman' kaiPositions='#Start #Goal' FlyingSound='Beep' birdSound='Beep'", 1, true)]
    public void A_landing_on_the_goal_wins_once_the_door_is_open(string more, int jumps, bool isWon)
    {
        using Stage stage = new(Course(more));
        // With a locked door the first jump lands on the goal and takes the key, and the second
        // lands there again and wins. Each jump gets 300 frames, enough to rise for half a second
        // and fall.
        for (int i = 0; i < jumps; i++)
        {
            stage.Run(1);
            stage.Get<JumpGamePlayer>().Jump();
            stage.Run(300);
        }

        // One flag stands on both sides, so the input must be off exactly when the level is
        // complete.
        Assert.Equal((isWon, isWon), (stage.Level.IsComplete, stage.Level.disableInput));
    }

    [Fact]
    public void A_fall_is_no_faster_after_a_dialog()
    {
        int Landing(int framesInDialog)
        {
            using Stage stage = new(Course(""));
            stage.Run(1);
            JumpGamePlayer hero = stage.Get<JumpGamePlayer>();
            hero.Jump();
            // The rise takes 0.5 seconds, 30 frames at 60 a second, so after 33 the dialog opens
            // early in the fall.
            stage.Run(33);
            stage.Level.Pause();
            stage.Run(framesInDialog);
            stage.Level.Resume();
            int frames = 0;
            // Counts only the frames after the dialog; the limit of 300 ends the loop for a hero
            // who does not land.
            for (; hero.IsJumping && frames < 300; frames++)
            {
                stage.Run(1);
            }

            return frames;
        }

        // Time spent in the dialog must not add to the speed of the fall, so 1 and 100 frames of
        // it leave the same way down.
        Assert.Equal(Landing(1), Landing(100));
    }
}
