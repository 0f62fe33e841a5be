/*
 * Plays finger drags on a 4 by 3 sliding-block board and compares its end state, written as text,
 * with the expected one. One test covers dragging, winning and losing, while the other two cover
 * the second hint, which restarts an open board and marks the next move. They build a fresh stage
 * from the same layout and read the cells back through one shared helper.
 */
using Platform.Draw;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class SlidingBlocksTests
{
    private const string LevelWithHint = """<SlideGameLevel hintController="#Walkthrough"/>""";

    /// <summary>A cell's middle is twice its numbers. The foe comes first and stands beside cell 0 0, where no block may count as standing yet.</summary>
    private const string Board = """
        <object use="SlidingBlocks">
          <SlideGameController size="4 3" tileSize="2" goal="2 2">
            <data>
              1 1 1 .
              1 1 1 1
              1 1 1 1
            </data>
          </SlideGameController>
          <object name="F" at="2 0" sprite="Doll">
            <SlideGameTile IsEnemy="true"/><BoxCollider size="2 2"/><SimpleAnimationController/><ClipPlayer><clip name="Attack"/></ClipPlayer>
          </object>
          <object name="H" at="0 2" sprite="Doll"><SlideGameTile IsPlayer="true"/><BoxCollider size="2 2"/></object>
          <object name="B" at="2 4" sprite="Doll"><SlideGameTile size="2 1"/><BoxCollider size="4 2" offset="1 0"/></object>
          <part name="Walkthrough">
            <SlideGameHintController><data tile="#B" targetPos="1 1"/><data tile="#H" targetPos="0 2"/></SlideGameHintController>
          </part>
        </object>
        """;

    /// <summary>
    /// Rows are listed from the top, so H at 0 2 stands in cell 0 1 and opens the middle group.
    /// Half a cell is 1 unit: a drag from 2 to 3 moves H up, one to 2.9 does not.
    /// </summary>
    [Theory]
    [InlineData("wait 1", ".BB. H... .F.. open")]
    [InlineData("1 down 0 2, 1 to 0 2.9, 1 up", ".BB. H... .F.. open")] // less than half a cell
    [InlineData("1 down 0 2, 1 to 0 3, 1 up", "HBB. .... .F.. open")]
    [InlineData("1 down 2 4, 1 to 1.7 3.7, 1 to 0.9 3, 1 up", "BB.. H... .F.. open")] // a diagonal goes sideways
    [InlineData("1 down 2 4, 1 to 3 4, 1 to 2 4, 1 to 1 4, 1 to 0 4, 1 up", ".BB. H... .F.. open")] // a wall ends the drag
    [InlineData("1 down 2 4, 1 to 2 3, 1 to 2 2, 1 to 2 1, 1 to 2 0, 1 up", ".... HBB. .F.. open")] // so does a block
    [InlineData("1 down 0 2, 1 to 0 3, 1 to 0 3.5, lock, 1 up", "HBB. .... .F.. open")] // a lock leaves nothing between cells
    [InlineData("1 down 0 2, 1 to 1 2, 1 to 2 2, 1 to 3 2, 1 to 4 2", ".BB. .H.. .F.. lost")] // nobody slips past
    [InlineData("1 down 2 0, 1 to 1 0, 1 to 0 0", ".BB. H... F... lost")]
    [InlineData("1 down 2 4, 1 to 2 3, 1 to 2 2, 1 up, 1 down 0 2, 1 to 0 3, 1 up, 1 down 0 4, 1 to 1 4, 1 to 2 4, 1 to 3 4, 1 up", "..H. .BB. .F.. won")]
    public void Blocks_slide_over_free_floor(string fingers, string expected)
    {
        using Stage stage = new(Board, LevelWithHint);
        stage.Play($"wait 1, {fingers}, wait 2");

        SlideGameController board = stage.Get<SlideGameController>();
        Assert.Equal(expected, $"{Rows(board)} {(stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "open")}");
        // The text shows only cells, so this also demands that blocks rest exactly on their cell's
        // point.
        Assert.All(board.tiles, tile => Assert.Equal(board.IndexToPoint(tile.pos), tile.Transform.Position));
    }

    [Theory]
    [InlineData("wait 1", ".BB. H... .F.. B to 2 2, 4 2")]
    [InlineData("1 down 0 2, 1 to 0 3, 1 up", "HBB. .... .F.. B to 2 2, 4 2")] // another move changes nothing
    [InlineData("1 down 2 4, 1 to 2 3, 1 to 2 2, 1 up", ".... HBB. .F.. H to 0 4")]
    public void The_second_hint_begins_anew_and_marks_one_move_at_a_time(string fingers, string expected)
    {
        using Stage stage = new(Board, LevelWithHint);
        // Moves the foe to cell 2 0 first; the expected rows have it back at 1 0, so the hint must
        // have reset the board.
        stage.Play("wait 1, 1 down 2 0, 1 to 3 0, 1 up");
        stage.Level.OnHintUsed(2);
        stage.Play($"wait 80, {fingers}, wait 2");

        SlideGameController board = stage.Get<SlideGameController>();
        // Single throws unless exactly one block is tinted.
        SlideGameTile tinted = board.tiles.Single(tile => tile.Get<SpriteRenderer>()!.Color != Color.White);
        // B is two cells wide, so its target 1 1 gets marks at 2 2 and 4 2.
        IEnumerable<string> marks = board.Object.GetAllBelow<SlideGameHintTile>().Select(mark => $"{mark.Transform.Position.X} {mark.Transform.Position.Y}");
        Assert.Equal(expected, $"{Rows(board)} {tinted.Object.Name} to {string.Join(", ", marks)}");
    }

    [Fact]
    public void The_second_hint_leaves_a_finished_board_alone()
    {
        using Stage stage = new(Board, LevelWithHint);
        // Brings the foe to cell 0 0, right under the hero, which loses the game. A restart would
        // turn the last group back into .F.. and fail the check.
        stage.Play("wait 1, 1 down 2 0, 1 to 1 0, 1 to 0 0, 1 up");
        stage.Level.OnHintUsed(2);
        stage.Play("wait 40");

        Assert.Equal(".BB. H... F...", Rows(stage.Get<SlideGameController>()));
    }

    private static string Rows(SlideGameController board) => Stage.Rows(4, 3, pos => board.GetTile(pos)?.Object.Name ?? ".");
}
