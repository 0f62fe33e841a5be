/*
 * Runs the arithmetic runner on a course of three lanes at -4, 0 and 4, built from markup for
 * either scroll direction. One group of tests lets waves reach the runner and reads his power, the
 * speed and whether the course has stopped. Another feeds swipes, taps and arrow keys to the
 * player and reads his lane and place. The last hands a flock straight to the runner, without
 * waiting for a wave to carry it.
 */
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>
/// Power is a whole number that does not fall below 0. From 10, Add 5, Mul 3 and Sub 4 give 15, 45
/// and 41, while Sub 3 and Div 2 give 7 and then 3. At 0 the course stops, so a later Add 5 is not
/// taken.
/// </summary>
public class LaneRunnerTests
{
    /// <summary>Waves of one item, which lies in lane 0, meet a runner with 10. The course runs backwards, at 10 units a second.</summary>
    [Theory]
    [InlineData("0 Add 5, 1 Mul 3, 3 Sub 4", 0, "41 at -10, runs")]
    [InlineData("0 Sub 3, 1 Div 2", 0, "3 at -10, runs")]
    [InlineData("0 Div 0, 1 Add 5", 0, "0 at -10, stopped")]
    [InlineData("0 Sub 15 true, 1 Add 5", 0, "0 at -10, stopped")]
    [InlineData("0 Add 5 true, 1 Div 2 true", 0, "5 at -10, runs")] // an enemy gives nothing
    [InlineData("0 SpeedUp 20", 0, "10 at -12, runs")] // faster, although the speed is negative
    [InlineData("0 Sub 15", 2, "10 at -10, runs")] // his lane is empty
    [InlineData("0 Mul 5, 1 Add 1", 0, "50 at -10, stopped")] // the star's number
    [InlineData("0 Mul 6, 1 Sub 20", 0, "40 at -10, runs")] // past it both ways
    public void The_runner_takes_what_is_in_his_lane(string nodes, int lane, string expected)
    {
        // The rules must not depend on the scroll direction, so each case is played along both
        // axes.
        foreach (bool isVertical in new[] { false, true })
        {
            using Stage stage = new(Course(nodes, isVertical, $"Line='{lane}'"), isStarWanted: true);
            // At 10 units a second 50 frames cover about 8 units, while the waves stand only one
            // unit apart, so the last of them is met too.
            stage.Run(50);
            MathGameController course = stage.Get<MathGameController>();
            Assert.Equal(expected, $"{course.player.Power} at {course.scrollSpeed}, {(course.IsFinished ? "stopped" : "runs")}");
            // The scenery takes the speed with its sign turned, and stands still once the course
            // is finished. The controller itself keeps its scrollSpeed then, as the expected texts
            // with "stopped" show.
            Assert.Equal(course.IsFinished ? 0 : -course.scrollSpeed, course.bg!.speed);
        }
    }

    /// <summary>
    /// The runner starts in lane 0. A move of 2.5 across the course is worth one lane and 1.9 is
    /// not, so 2.5 and then 5 give two lanes, or one with IsMoveAndReset. A tap goes to the lane
    /// under the finger: y 3.5 is nearest to 4, which is lane 2. A pause drops the swipe that was
    /// under way.
    /// </summary>
    [Theory]
    [InlineData("1 down 0 0, 1 to 0 1.9, 1 up", 0)] // too short for a swipe, too long for a tap
    [InlineData("1 down 0 0, 1 to 0 2.5, 1 to 0 5, 1 up", 2)]
    [InlineData("1 down 0 0, 1 to 0 2.5, 1 to 0 5, 1 up", 1, "IsMoveAndReset='true'")]
    [InlineData("1 down 0 0, 1 to 0 -3, 1 to 0 -0.5, 1 up", 1)] // beyond the outer lane the swipe begins anew
    [InlineData("1 down 0 0, 1 to 5 0, 1 up", 0)]
    [InlineData("1 down 0 0, 1 to 2.5 0, 1 up", 1, "", true)]
    [InlineData("1 down 3 3.5, 1 up", 2)]
    [InlineData("1 down 0 0, pause, 1 to 0 3, resume, 1 up", 0)]
    public void A_swipe_or_a_tap_changes_the_lane(string fingers, int lane, string runner = "", bool isVertical = false)
    {
        using Stage stage = new(Course("0 Add 1", isVertical, runner));
        stage.Play($"wait 1, {fingers}, wait 2");
        Assert.Equal(lane, stage.Get<MathGamePlayer>().Line);
        // Lanes 0, 1 and 2 become -4, 0 and 4, the values of linePosY in the course. The place
        // changes along x when the course is vertical and along y otherwise.
        int place = (lane - 1) * 4;
        Assert.Equal(isVertical ? $"Runner {place} 0" : $"Runner 0 {place}", stage.PlacesOf("Runner"));
    }

    [Theory]
    [InlineData(0, 1, false, 1)]
    [InlineData(1, 0, false, 0)] // along the course
    [InlineData(1, 0, true, 1)]
    public void An_arrow_key_changes_the_lane_once(int x, int y, bool isVertical, int lane)
    {
        using Stage stage = new(Course("0 Add 1", isVertical, ""));
        stage.World.Device.Hand.Steer(new(x, y), isDialogOpen: false);
        // Five frames pass after the one Steer call, so a key that counted in each frame would
        // carry him past lane 1.
        stage.Run(5);
        Assert.Equal(lane, stage.Get<MathGamePlayer>().Line);
    }

    /// <summary>A flock meets a runner with 10. The result is his power and the number that the crows count to.</summary>
    [Theory]
    [InlineData(9, "19 0")]
    [InlineData(10, "0 20")]
    [InlineData(0, "10 0")]
    public void Of_runner_and_crows_the_larger_number_takes_the_other(int crows, string expected)
    {
        using Stage stage = new(Course("1 Add 0", isVertical: false, "") + """
            <object name="Flock"><MathGameCrow text="#Flock" body="#Birds"/><AnimationNumber/><Label/><object name="Birds"/></object>
            """);
        (MathGameCrow flock, MathGameController course) = (stage.Get<MathGameCrow>(), stage.Get<MathGameController>());
        // The markup of the course names no powerDownSound, so the flock that beats the runner
        // borrows another sound here.
        course.powerDownSound = course.battleSound;
        flock.Init(new MathGameNode { type = MathGameItem.Type.Sub, val = crows, isEnemy = true });
        flock.GetItem(course.player, course);
        // The winner adds the loser's number to his own and the loser goes to 0: 10 against 9
        // gives 19 and 0. A tie goes to the crows, so 10 against 10 gives 0 and 20.
        Assert.Equal(expected, $"{course.player.Power} {flock.Get<Quorvik.UI.AnimationNumber>()!.value}");
        // A flock of 0 is dead from the start and shows no body. A beaten flock of 9 still has its
        // body and does not count as dead right after the meeting.
        Assert.Equal((crows > 0, crows == 0), (flock.body.Active, flock.IsDead));
    }

    /// <summary>
    /// The runner parameter is pasted into the player's tag as further attributes. The wave, item
    /// and enemy are hidden templates that the controller names by id, and the speed-up uses the
    /// plain item's template.
    /// </summary>
    private static string Course(string nodes, bool isVertical, string runner) => $"""
        <object name="Scenery"><Level113LaborGroup/></object>
        <object name="Runner">
          <NoiseDead/><AnimationNumber/>
          <MathGamePlayer {runner} numPower="#Runner" particlePosition="#Runner" attackPosition="#Runner"/>
        </object>
        <object name="Course">
          <MathGameController nodes="{nodes}" IsVerticalScroll="{(isVertical ? "true" : "false")}" linePosY="-4 0 4" scrollSpeed="-10"
              lineIntervalX="1" lineGenerateX="2" lineDetectX="0" player="#Runner" bg="#Scenery" mathGameLineTemplate="#Wave" particlePlus="#Taken"
              powerUpSound="Beep" battleSound="Beep" moveSound="Beep" speedUpSound="Beep"/>
        </object>
        <object name="Wave" hidden="true"><MathGameLine itemTemplate="#Item" enemyTemplate="#Enemy" speedUpTemplate="#Item"/></object>
        <object name="Item" hidden="true"><MathGameItem text="#Item"/><Label/></object>
        <object name="Enemy" hidden="true"><MathGameEnemy text="#Enemy"/><Label/></object>
        <object name="Taken" hidden="true"/>
        """;
}
