using Tamsel;
using Xunit;

namespace Tests;

public class OneStrokeTests
{
    /// <summary>The triangle 1 2 3, with a tail from 3 to 4. All edges are 4 long, except the one from 1 to 3.</summary>
    private const string Board = """
        <object>
          <OneStrokeGame interaction="Drag" lineRenderers="#Stroke" maxLineCount="4" IsDistanceCheck="false"/>
          <BoxCollider size="14 20" trigger="true"/>
          <object name="Stroke"><LineRenderer/></object>
          <object name="D1" at="0 0"><OneStrokeGamePoint id="1" nexts="#D2 #D3"/></object>
          <object name="D2" at="4 0"><OneStrokeGamePoint id="2" nexts="#D3"/></object>
          <object name="D3" at="4 4"><OneStrokeGamePoint id="3" nexts="#D4"/></object>
          <object name="D4" at="0 4"><OneStrokeGamePoint id="4"/></object>
        </object>
        """;

    private static readonly Dictionary<char, string> Places = new()
    {
        ['1'] = "0 0",
        ['2'] = "4 0",
        ['3'] = "4 4",
        ['4'] = "0 4",
        ['n'] = "-1.5 0",
        ['x'] = "-5 -5",
    };

    /// <summary>Each word is one stroke over the dots; n is near dot 1, and x is far from all.</summary>
    [Theory]
    [InlineData("43123", false, "43123 complete")]
    [InlineData("14", false, "1")] // no edge
    [InlineData("1232", false, "12")]
    [InlineData("12321", false, "1")]
    [InlineData("12312", false, "")] // an older edge again
    [InlineData("12313", false, "123")] // back from a dead end
    [InlineData("431 123", false, "43123 complete")] // goes on at the last dot
    [InlineData("431 23", false, "23")] // begins anew at another
    [InlineData("431 x", false, "")]
    [InlineData("n2", false, "12")] // the first press reaches twice as far
    [InlineData("23 n2", false, "")]
    [InlineData("43123 34", false, "43123 complete")] // a full figure takes no more
    [InlineData("13", true, "1")] // too far
    [InlineData("12341", true, "12341 complete")]
    public void Each_edge_is_drawn_once(string strokes, bool isDistanceCheck, string expected)
    {
        using Stage stage = new(Board);
        OneStrokeGame game = stage.Get<OneStrokeGame>();
        game.IsDistanceCheck = isDistanceCheck;
        foreach (string stroke in strokes.Split(' '))
        {
            stage.Play($"wait 1, 1 down {Places[stroke[0]]}, {string.Concat(stroke.Skip(1).Select(dot => $"1 to {Places[dot]}, "))}1 up, wait 2");
        }

        Assert.Equal(expected, string.Concat(game.currentSnapPoints.Select(dot => dot.id)) + (game.CheckComplete() ? " complete" : ""));
        Assert.Equal(Math.Max(game.currentSnapPoints.Count - 1, 0), game.lineRenderers.Count(line => line.Points.Count > 0));
    }
}
