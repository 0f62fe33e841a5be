/*
 * Checks that a line grid reuses its renderers when its size changes, and that a copy keeps the
 * size that was set. Lines that are not needed are disabled, so the tests count only the enabled
 * ones.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Quorvik.Module;
using Xunit;

namespace Tests;

public sealed class LineGridTests
{
    [Fact]
    public void A_grid_keeps_its_lines_for_later()
    {
        using Files files = new(("Board.scene", """
            <object><LineRendererGrid lineRenderObjectTemplate="#Line"/><object name="Line"><LineRenderer width="0 0.2"/></object></object>
            """));
        LineRendererGrid grid = files.Open("Board").Get<LineRendererGrid>()!;
        files.World.Frame();
        Assert.Equal(22, Lines(grid).Count);

        grid.SetGrid(new Cell(3, 2), new Vector2(1, 2));
        // Three columns need 4 upright lines and two rows need 3 level ones. The other 15 stay in
        // the list, disabled.
        Assert.Equal((7, 22), (Lines(grid).Count, grid.lineRenderers.Count));
        Assert.Equal([new Vector3(-1.5f, -2, 0), new Vector3(-1.5f, 2, 0)], Lines(grid)[0].Points);
        Assert.Equal([new Vector3(-1.5f, 2, 0), new Vector3(1.5f, 2, 0)], Lines(grid)[6].Points);

        LineRendererGrid copy = grid.Object.Clone().Get<LineRendererGrid>()!;
        files.World.Frame();
        // The copy must not go back to the 22 lines of an unset grid in its first frame.
        Assert.Equal(7, Lines(copy).Count);
    }

    private static List<LineRenderer> Lines(LineRendererGrid grid) =>
        grid.Object.GetAllBelow<LineRenderer>().FindAll(line => line.Enabled);
}
