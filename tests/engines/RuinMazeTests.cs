using Tamsel;
using Xunit;

namespace Tests;

public class RuinMazeTests
{
    /// <summary>The ground ends at x 3. Over the hero hangs a ledge, and to his left stands a step that sinks, with the key above it.</summary>
    private const string Ruin = """
        <object name="Ground" at="-2 0" physics="Floor"><BoxCollider size="10 0.8" offset="0 -0.4"/></object>
        <object name="Ledge" at="0 5" physics="Floor"><BoxCollider size="2 0.8" offset="0 -0.4"/></object>
        <object name="Step" at="-4 2.5" physics="Floor">
          <RuinMazeStep player="#Hero" interaction="Drag" dir="Vertical" minDistance="-2" maxDistance="0" dragRatio="1"/>
          <BoxCollider size="3 0.8" offset="0 -0.4"/>
        </object>
        <object name="Prize" at="-4 2"><BoxCollider size="1 3" trigger="true"/><NoiseDead/></object>
        <object name="Gate" at="2.5 0"><BoxCollider size="1 2" trigger="true"/><NoiseDead/></object>
        <object name="Bird" at="5 5"><SimpleAnimationController/><NoiseDead/><ClipPlayer><clip name="Flying"/></ClipPlayer></object>
        <object name="Hero">
          <RuinMazePlayer interaction="Drag" keyCol="#Prize" step="#Step" doorDead="#Gate" doorCol="#Gate" kai="#Bird" kaiAnim="#Bird"/>
          <BoxCollider size="1 2" offset="0 1" trigger="true"/>
          <NoiseDead/>
        </object>
        """;

    [Theory]
    [InlineData("", "0 0 shut")] // the ledge over his head does not fetch him up
    [InlineData("0 1 to 5 2", "0 0 shut")] // over the gap
    [InlineData("0 1 to 0.5 9", "0 0 shut")] // the ledge is too high, and takes the ground below it away
    [InlineData("0 1 to 2.5 2", "2.5 0 shut")] // the door is locked
    [InlineData("0 1 to -4 9", "-4 2.5 shut")] // the step has not given up the key
    [InlineData("0 1 to -4 9, -5.2 2.1 to -5.2 0", "-4 0.5 flown")]
    public void The_hero_lands_on_floors_and_rides_the_step(string moves, string expected)
    {
        using Stage stage = new(Ruin);
        foreach (string[] ends in moves.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(move => move.Split(" to ")))
        {
            stage.Play($"wait 1, 1 down {ends[0]}, 1 to {ends[1]}, 1 up, wait 20");
        }

        stage.Run(150);
        RuinMazePlayer hero = stage.Get<RuinMazePlayer>();
        string door = !hero.IsDoorOpened ? "shut" : stage["Bird"].Active ? "open" : "flown";
        Assert.Equal(expected, FormattableString.Invariant($"{hero.Transform.Position.X:0.#} {hero.Transform.Position.Y:0.#} {door}"));
        Assert.False(stage.Level.IsComplete);
    }
}
