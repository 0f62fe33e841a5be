/*
 * Plays scripted strokes of one finger over five snap points and checks which points the line has
 * caught, in which order, and where its corners lie. Each case builds a stage of its own from
 * markup, plays its script, and then reads the caught ids, the number of line renderers and the
 * drawn corners from the same drawer.
 */
using Tamsel;
using Xunit;

namespace Tests;

public sealed class LineDrawerTests
{
    /// <summary>Points 1 to 4 are the corners of a square: 0 0, 4 0, 4 4, 0 4. A fifth one lies beside the first. Told are the points that the
    /// line has caught, and the corners that are seen.</summary>
    [Theory]
    [InlineData("", "1 down 0 1.9, 1 to 4 0.9, 1 to 2 2, 1 up", "1 2", "0 0, 4 0")]
    [InlineData("", "1 down -2.1 0, 1 to 2 2", "", "-2.1 0, 2 2")]
    [InlineData("", "1 down -2.1 0, 1 to 4 0, 1 up", "2", "-2.1 0, 4 0")]
    [InlineData("", "1 down 0 0, 1 to 4 1.1", "1", "0 0, 4 1.1")]
    [InlineData("", "1 down 0 0, 1 to 4 1.1, 1 up", "1", "")]
    [InlineData("snapPointOnly='true'", "1 down -2.1 0, 1 to 4 0, 1 up", "", "")]
    [InlineData("", "1 down 0 0, 1 to 0.6 0, 1 up", "1 5", "0 0, 1.5 0")]
    [InlineData("snapDistance='3'", "1 down 1 0.2, 1 up", "1 5", "0 0, 1.5 0")]
    [InlineData("maxLineCount='3'", "1 down 0 0, 1 to 4 0, 1 to 4 4, 1 to 0 4, 1 to 2 2, 1 up", "1 2 3 4", "0 0, 4 0, 4 4, 0 4")]
    [InlineData("maxLineCount='3'", "1 down 0 0, 1 to 4 0, 1 up, 1 down 4 4, 1 to 0 4, 1 up", "3 4", "4 4, 0 4")]
    [InlineData("maxLineCount='3'", "1 down 4 0, 1 to 4 9, 1 up", "2", "")]
    [InlineData("maxLineCount='3' isCheckSnapToLine='true'", "1 down 4 0, 1 to 4 9, 1 up", "2 3", "4 0, 4 4")]
    [InlineData("maxLineCount='9' isCheckSnapToLine='true'", "1 down 4 0, 1 to 4 4, 1 to 0 4, 1 to 4 0, 1 up", "2 3 4", "4 0, 4 4, 0 4")]
    [InlineData("maxLineCount='9' isCheckSnapToLine='true' allowSnapToSamePoint='true'", "1 down 4 0, 1 to 4 4, 1 to 0 4, 1 to 4 0, 1 to 4 0, 1 to 4 0, 1 up", "2 3 4 2 2", "4 0, 4 4, 0 4, 4 0, 4 0")]
    [InlineData("maxLineCount='9' isCheckSnapToLine='true' allowSnapToSamePoint='true'", "1 down 4 0, 1 to 4 4, 1 to 4 0, 1 up", "2 3", "4 0, 4 4")]
    public void Lines_go_from_point_to_point(string drawer, string play, string expected, string corners)
    {
        using Stage stage = new($"""
            <object name="Sky"><BoxCollider size="14 25"/><LineDrawer interaction="Drag" {drawer} lineRenderers="#Line"/>
              <object name="Line"><LineRenderer/></object>
              <object name="P1"><LineSnapPoint id="1"/></object><object name="P2" at="4 0"><LineSnapPoint id="2"/></object>
              <object name="P3" at="4 4"><LineSnapPoint id="3"/></object><object name="P4" at="0 4"><LineSnapPoint id="4"/></object>
              <object name="P5" at="1.5 0"><LineSnapPoint id="5"/></object>
            </object>
            """);
        LineDrawer sky = stage.Get<LineDrawer>();
        stage.Play(play);
        // The ids stand in the order of the catch, and a point may come twice: with
        // allowSnapToSamePoint the row "2 3 4 2 2" is expected.
        Assert.Equal(expected, string.Join(' ', sky.currentSnapPoints.Select(point => point.id)));
        // The scene names a single renderer, #Line, so the drawer has to provide the others
        // itself: for maxLineCount 3 there must be 4, however many lines were drawn.
        Assert.Equal(sky.maxLineCount + 1, sky.lineRenderers.Count);
        Assert.Equal(corners, string.Join(", ", sky.lineRenderers.Where(line => line.Points.Count > 0)
            .SelectMany((line, i) => line.Points.Skip(i == 0 ? 0 : 1)).Select(point => $"{point.X:0.#} {point.Y:0.#}")));
    }
}
