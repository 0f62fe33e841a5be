/*
 * Draws strokes with a scripted finger and checks where they end and which are left, then lets a
 * walker run through a zone that changes his way. Both tests take the ChalkNailed object and add
 * to it; the first lets a row override single settings, such as the longest stroke or the ink for
 * all.
 */
using System.Globalization;
using Tamsel;
using Tracewell;
using Xunit;

namespace Tests;

public class DrawingTests
{
    /// <summary>
    /// 8 units to the right at height 0. The finger waits before it is lifted, so the line has time
    /// to follow its jump.
    /// </summary>
    private const string Long = "1 down -4 0, 1 to 4 0, wait 30, 1 up";
    /// <summary>
    /// 2 units at height 3, out of the way of the rocks in the middle and of the walker.
    /// </summary>
    private const string Short = "1 down -4 3, 1 to -2 3, wait 30, 1 up";
    /// <summary>
    /// Covers x from -4.5 to -3.5, so Long begins in it and Short, at height 3, does not. In both
    /// torch rows only the stroke drawn last is left.
    /// </summary>
    private const string Torch = """<object name="Torch" at="-4 0"><BoxCollider size="1 1" offset="0 0" trigger="true"/><PhysicsGameTorch col="#Torch"/></object>""";

    /// <summary>The result is how far each stroke reaches to the right, in whole units.</summary>
    [Theory]
    [InlineData("", Long + "," + Short, "8 2")]
    [InlineData("", "1 down 0 0, wait 5, 1 up", "")] // a tap
    [InlineData("", "1 down -4 0, 1 to 4 0, wait 30, pause, 1 up, resume," + Short, "2")]
    [InlineData("", "lock," + Long, "")]
    [InlineData("""<part name="Stroke"><Skarn_Drawing maxLength="3"/></part>""", Long + "," + Short, "3 2")]
    [InlineData("""<Skarn_DrawingManager maxTotalLength="5"/>""", Short + "," + Long + "," + Short, "2 3")]
    [InlineData("""<Skarn_DrawingManager IsSetLifetimeByLength="true"/>""", Long + "," + Short + ", wait 130", "8")]
    [InlineData("""<Skarn_DrawingManager enablePointerCollider="false"/><object at="2 0"><BoxCollider size="2 9"/></object>""", Long, "5")]
    [InlineData("""<object at="2 0"><BoxCollider size="2 9" trigger="true"/></object>""", Long, "8")]
    [InlineData("""<object at="-4 0"><BoxCollider size="4 4"/></object>""", Long, "")] // begun inside a rock
    [InlineData(Torch, Short + "," + Long, "8")]
    [InlineData(Torch, Long + ", 1 down -4 0, 1 to -1 0, wait 30, 1 up", "3")]
    public void A_stroke_ends_where_ink_room_or_time_run_out(string settings, string fingers, string expected)
    {
        using Stage stage = new($"""<object use="ChalkNailed">{settings}</object>""");
        // Two more frames let the last lift or resume take effect before the list is read.
        stage.Play(fingers + ", wait 2");
        // Points count from the start of the stroke, so Long gives 8 and not 4. A rock at 2 that
        // is 2 wide begins at 1, which is 5 from -4. With 5 units of ink in all, Short takes 2,
        // Long gets 3, and the third stroke is not in the list.
        Assert.Equal(expected, string.Join(' ', stage.Get<Skarn_DrawingManager>().drawingList
            .Select(stroke => stroke.lineRenderer.Points[^1].X.ToString("0", CultureInfo.InvariantCulture))));
    }

    /// <summary>The walker has two seconds, and meets the zone after one unit.</summary>
    [Theory]
    [InlineData("SlowFloor", 5)]
    [InlineData("DirectionChanger", -4)]
    public void A_zone_changes_how_the_walker_goes(string zone, float expected)
    {
        using Stage stage = new($"""
            <object use="ChalkNailed"/>
            <object at="0 -1" physics="Floor"><BoxCollider size="20 2"/></object>
            <object at="1.5 0"><BoxCollider size="0.5 4" trigger="true"/><PhysicsGameObject type="{zone}"/></object>
            <object name="Walker">
              <PhysicsGamePlayer colForBounds="#Walker"/>
              <CircleCollider radius="0.25" offset="0 0.25" friction="0"/>
              <Body freeze="Turning"/>
            </object>
            """, """<Level soundList="DrawStart Beep, MoveStart Beep"/><PhysicsGameManager/>""");
        // The stroke comes first, and the 120 frames after it are the walker's two seconds.
        stage.Play(Short + ", wait 120");
        // The changer sends him 1 unit right and then 5 back, to -4; the slow floor lets him make
        // only 5 in the same time. The margin of 0.3 allows for the steps of the physics.
        Assert.Equal(expected, stage["Walker"].Transform.Position.X, 0.3);
    }
}
