/*
 * Tests how a board turns points, fingers and arrow keys into steps. A small subclass writes down
 * each callback it receives, and the tests compare that diary with the expected text. Fingers are
 * given in screen units, but the callbacks get points in the board's own units, which are twice as
 * large here.
 */
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class GameBoardTests
{
    /// <summary>On the screen it reaches from -5 -2 to 7 6, in cells of 4 units.</summary>
    private const string Board = """<object at="1 2" scale="2"><DiaryBoard gridSize="3 2" tileSize="2 2"/></object>""";

    /// <summary>
    /// The points are in the board's own units, from -3 to 3 across and -2 to 2 up. At -3.1 the
    /// column works out as -0.05, which mere truncation would make 0, yet it must count as outside.
    /// One coordinate outside makes both results -1.
    /// </summary>
    [Theory]
    [InlineData(-3, -2, 0, 0)]
    [InlineData(2.9f, 0, 2, 1)]
    [InlineData(3, 0, -1, -1)]
    [InlineData(0, 2, -1, -1)]
    [InlineData(-3.1f, 1, -1, -1)]
    public void The_left_and_lower_edges_belong_to_the_board(float x, float y, int column, int row)
    {
        using Stage stage = new(Board);
        Assert.Equal(new Cell(column, row), stage.Get<GameBoard>().PointToGrid(new Vector2(x, y)));
    }

    /// <summary>
    /// The screen point -4 -1 is -2.5 -1.5 on the board, hence cell 0 0, and 4 screen units to the
    /// right are a move of 2. A touch beside the board is still reported, with cell -1 -1.
    /// </summary>
    [Theory]
    [InlineData("1 down -4 -1, 1 to 0 -1, 1 up", "down 0 0, move 2, up 1 0")]
    [InlineData("1 down 6 5, 1 to -4 5, 1 to 0 5, 1 up, 1 down 0 8", "down 2 1, move -5, down -1 -1")] // a swipe cancels its touch
    [InlineData("1 down 0 0, lock, unlock, 1 to 2 0, 1 up", "down 1 0")]
    [InlineData("lock, 1 down 0 0, unlock, 1 to 2 0, 1 up", "")]
    public void A_touch_lasts_until_it_is_lifted_cancelled_or_locked(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play(fingers);
        Assert.Equal(expected, string.Join(", ", stage.Get<DiaryBoard>().Steps));
    }

    /// <summary>
    /// A finger that starts on the button stays silent even when it slides onto the board. In the
    /// last step finger 2 presses the button just as finger 1 lifts, and the board must still get
    /// its up.
    /// </summary>
    [Fact]
    public void A_finger_on_a_button_does_not_touch_the_board()
    {
        using Stage stage = new(Board + "<object><Canvas/><object anchor='Top' at='0 -50' size='100 100'><Image/></object></object>");
        stage.Play("1 down 0 12, 1 to 0 2, 1 up, 1 down 4 3, 1 up, 1 down 4 3, 1 up and 2 down 0 12, 2 up");
        Assert.Equal("down 2 1, up 2 1, down 2 1, up 2 1", string.Join(", ", stage.Get<DiaryBoard>().Steps));
    }

    [Fact]
    public void An_arrow_key_is_one_step_however_long_it_is_held()
    {
        using Stage stage = new(Board);
        // The repeated 1 0 adds no step, and 1 1 followed by 0 1 gives a single key 0 1. Only
        // after the stick has returned to zero does the same direction count again.
        foreach (Vector2 stick in new Vector2[] { new(1, 0), new(1, 0), new(1, 1), new(0, 1), default, new(0, 1) })
        {
            stage.World.Device.Hand.Steer(stick, isDialogOpen: false);
            stage.Run(2);
        }

        stage.Play("lock");
        stage.World.Device.Hand.Steer(-Vector2.UnitX, isDialogOpen: false);
        stage.Play("wait 5, unlock, wait 2");

        // The stick is let go and pushed the same way again while the board is locked; this counts
        // as a new press and accounts for the second key -1 0.
        stage.Play("lock");
        foreach (Vector2 again in new Vector2[] { default, -Vector2.UnitX })
        {
            stage.World.Device.Hand.Steer(again, isDialogOpen: false);
            stage.Run(2);
        }

        stage.Play("unlock, wait 2");
        Assert.Equal("key 1 0, key 0 1, key 0 1, key -1 0, key -1 0", string.Join(", ", stage.Get<DiaryBoard>().Steps));
        Assert.Equal(0, stage.World.Device.Hand.Tilt); // nor does it tilt the device
    }

    public sealed class DiaryBoard : GameBoard
    {
        public DiaryBoard() => keys = new();

        public List<string> Steps { get; } = [];

        protected override void TouchDown(Vector2 touchPt)
        {
            base.TouchDown(touchPt);
            Steps.Add($"down {PointToGrid(touchPt).X} {PointToGrid(touchPt).Y}");
        }

        protected override void TouchMove(Vector2 touchPt)
        {
            base.TouchMove(touchPt);
            Steps.Add($"move {(int)MathF.Round(deltaTouchMove.X)}");
            // The length is in board units: the move of 2 in the first case goes on, while the
            // swipe of 5 is cancelled and so gets no further move and no up.
            if (deltaTouchMove.Length() > 3)
            {
                CancelTouch();
            }
        }

        protected override void KeyDown(Cell direction) => Steps.Add($"key {direction.X} {direction.Y}");

        protected override void TouchUp(Vector2 touchPt) => Steps.Add($"up {PointToGrid(touchPt).X} {PointToGrid(touchPt).Y}");
    }
}
