/*
 * Checks two kinds of rope: one made of jointed nodes that can be cut, and one that computes its
 * own points. Both are judged by the points of their line renderers, for the strand as well as for
 * its outline.
 */
using System.Numerics;
using Platform.Draw;
using Tamsel;
using Xunit;

namespace Tests;

public class RopeTests
{
    /// <summary>
    /// Each digit is the number of points in one segment's line. Segment i ends at node i + 1, so
    /// cutting node 3 empties the third digit.
    /// </summary>
    [Theory]
    [InlineData(0, "222222")] // the nail has no segment above it
    [InlineData(3, "220222")]
    [InlineData(6, "222220")]
    public void A_cut_leaves_a_gap_above_the_node(int node, string points)
    {
        using Stage stage = new("""<object use="HangingRope"><Rope lineRenderer="#Strand" outlineRenderer="#Edge"/></object>""");
        stage.Run(2);
        stage.Get<Rope>().nodes[node].joint!.Enabled = false;
        stage.Run(2);
        Assert.All(["Strands", "Edges"], lines => Assert.Equal(points, string.Concat(stage[lines].GetAllBelow<LineRenderer>().Select(line => line.Points.Count))));
    }

    [Fact]
    public void A_rope_without_bodies_comes_to_hang_below_its_object()
    {
        using Stage stage = new("""
            <object name="Cord" at="2 5"><LineRenderer/><RopeScript segmentLength="9" velocityScale="0.9" outlineRenderer="#Edge"/></object>
            <object name="Edge"><LineRenderer/></object>
            """);
        stage.Run(200);
        List<Vector3> points = stage["Cord"].Get<LineRenderer>()!.Points;
        Assert.Equal(new Vector3(2, 5, 0), points[0]);
        // The last of nine points hangs 2 below the first. The tolerance leaves room for a little
        // remaining movement.
        Assert.InRange(Vector3.Distance(new Vector3(2, 3, 0), points[8]), 0, 0.15f);
        Assert.Equal(points, stage["Edge"].Get<LineRenderer>()!.Points);
    }
}
