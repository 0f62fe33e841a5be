/*
 * Puts weights on the two tables of a pulley and checks how deep each one comes to rest. The left
 * table is loaded by a crate that its checker finds, the right one by a forced weight. Both depths
 * add up to 10, the sum of the ends of the line range.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class PulleyTests
{
    /// <summary>The crate is as wide as the left table and tall enough to be found at every depth.</summary>
    private const string Scene = """
        <object><Pulley tableL="#Left" tableR="#Right" lineRange="2 8"/>
          <object name="Left" at="-3 0">
            <BoxCollider size="2 0.4"/><LineRenderer world="false" points="0 0, 0 1"/>
            <WeightObjectChecker col="#Left"/><PulleyTable line="#Left" weightObjectChecker="#Left"/>
          </object>
          <object name="Right" use="#Left" at="3 0"/>
          <object name="Crate" at="-3 -4" physics="Unit"><BoxCollider size="2 12" trigger="true"/><WeightObject/></object>
        </object>
        """;

    /// <summary>
    /// Normally the depth is 5 plus the difference in weight, kept within 2 and 8: 1 against 9
    /// would give -3 and stops at 2. By ratio, 3 against 2 gives 6.5, halfway from 5 to 8, and
    /// double the weight reaches the end.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "", 5)]
    [InlineData(1, 0, "", 6)] // three rays meet the crate, and it counts once
    [InlineData(1, 9, "", 2)]
    [InlineData(3, 0, "inactive", 5)]
    [InlineData(3, 0, "frozen", 5)]
    [InlineData(0, 0, "ratio", 5)]
    [InlineData(3, 2, "ratio", 6.5f)]
    [InlineData(2, 4, "ratio", 2)]
    [InlineData(1, 0, "ratio", 8)]
    public void The_heavier_table_sinks(int crate, int pressedRight, string how, float leftDepth)
    {
        using Stage stage = new(Scene);
        stage.Run(2);
        (Pulley pulley, WeightObject load) = (stage.Get<Pulley>(), stage.Get<WeightObject>());
        (load.weight, load.IsWeightActive) = (crate, how != "inactive");
        (pulley.IsFreezing, pulley.UseMultiplBalance) = (how == "frozen", how == "ratio");
        pulley.tableR.StartForceWeight(pressedRight);
        stage.Run(3);
        // After three frames the table is still near the middle, so it glides and does not jump.
        Assert.InRange(pulley.tableL.CurrentY, 4.4f, 5.6f);
        stage.Run(60);
        Assert.Equal(-leftDepth, pulley.tableL.Transform.LocalPosition.Y, 0.001f);
        Assert.Equal(10 - leftDepth, pulley.tableR.CurrentY, 0.001f);
        // The line's points are relative to the table, so its upper end stays at -0.44 in the
        // parent's space at whatever depth.
        Assert.Equal(leftDepth - 0.44f, pulley.tableL.line.Points[1].Y, 0.001f);
    }
}
