/*
 * Lets a dragon fly into an enemy or a goal and checks what is left of his power and how the level
 * ends. Course builds the scene from three numbers, and the place of the goal decides which test
 * it serves: at -60 the battle comes first, at -5 the goal lies where the enemy stands.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class FlightTests
{
    /// <summary>The dragon flies straight to the left. The battle begins 5 units before him.</summary>
    private static string Course(int power, int enemy, int goal) => $"""
        <object name="Flight">
          <FlappyDragonController dragon="#Dragon" scrollController="#Flight" scrollTarget="#Eye" scrollSpeed="5" movableRangeTop="#Top"
              movableRangeBottom="#Bottom" goal="#Goal" goalFinishTarget="#Goal" finishSpeed="5"/>
          <CameraScrollController IsScrollHorizontal="true"/>
          <object name="Eye" at="-3 0"/>
          <object name="Top" at="0 5"/>
          <object name="Bottom" at="0 -5"/>
          <object name="Goal" at="{goal} 0"/>
          <object name="Foe" at="-5 0">
            <FlappyEnemy val="{enemy}" text="#Strength"/>
            <BoxCollider size="1 5" trigger="true"/>
            <object name="Writing"><Canvas world="true"/><object name="Strength"><Label/></object></object>
          </object>
          <object name="Dragon" tag="Player">
            <FlappyDragon controller="#Flight" Power="{power}" powerText="#Count" powerupParticleTemplate="#Gain" flapSound="Beep"/>
            <Body type="Kinematic"/>
            <CircleCollider radius="0.5" trigger="true"/>
            <NoiseDead/>
            <object name="Gain" hidden="true"/>
            <object name="Count"><AnimationNumber style="Text"/></object>
          </object>
        </object>
        """;

    /// <summary>
    /// What is left is the power less the enemy's value, 5 - 3 = 2. Equal numbers leave 0, and that
    /// already loses.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 50, false)]
    [InlineData(5, 3, 2, false)]
    [InlineData(30, 30, 0, true)] // a draw is a defeat
    public void A_battle_costs_as_much_as_the_enemy_is_strong(int power, int enemy, int left, bool isLost)
    {
        using Stage stage = new(Course(power, enemy, goal: -60));
        // At speed 5 this is about 15 units, enough to meet the enemy at -5 but far from the goal
        // at -60.
        stage.Run(180);
        Assert.Equal((left, isLost), (stage.Get<FlappyDragon>().Power, stage.Level.IsFailed));
    }

    /// <summary>
    /// 900 against 1000 would be a defeat, so the level can be complete only if that battle is not
    /// fought out.
    /// </summary>
    [Fact]
    public void Whoever_reaches_the_goal_fights_no_more()
    {
        using Stage stage = new(Course(power: 900, enemy: 1000, goal: -5));
        stage.Run(180);
        Assert.True(stage.Level.IsComplete);
    }
}
