using Tamsel;
using Xunit;

namespace Tests;

public class SignGameTests
{
    /// <summary>Three strokes, of which the outer ones are the answer; the right two overlap. The room's sign lies below.</summary>
    private const string Signs = """
        <object name="Panel">
          <SignGameAnswer doorPuzzle="#Door" answerInWorld="#Wall"/>
          <object name="Stroke" sprite="Doll" at="-4 0"><SignGameParts IsAnswer="true"/><BoxCollider/></object>
          <object use="#Stroke" at="2 0"><SignGameParts IsAnswer="false"/><BoxCollider size="2 1"/></object>
          <object use="#Stroke" at="3 0"/>
        </object>
        <object name="Wall" use="#Panel" at="0 -5"><SignGameAnswer IsStatic="true"/></object>
        <object name="Door">
          <DoorPuzzle controller="#Door"/>
          <DoorPuzzleController world="#Wall" puzzle="#Door" fade="#Door"/>
          <FadeCanvas fade="#Door"/><CanvasGroup/>
        </object>
        """;

    [Theory]
    [InlineData("-4 0", "x.. ... free")]
    [InlineData("-4 0, -4 0", "... ... free")]
    [InlineData("0 0, -4 -5", "... ... free")] // between the strokes, and on the room's sign
    [InlineData("2.8 0", ".x. ... free")] // only the first of two, though the finger rests near the middle of the other
    [InlineData("2.5 0, -4 0, 3.5 0", "xxx ... free")] // one too many
    [InlineData("2.5 0, -4 0, 3.5 0, 1.5 0, -4 0", "x.x x.x locked")] // solved, and deaf from then on
    public void Exactly_the_right_strokes_solve_it(string taps, string expected)
    {
        using Stage stage = new(Signs);
        stage.Play(string.Join(", ", taps.Split(", ").Select(point => $"1 down {point}, wait 2, 1 up")));

        string Strokes(string sign) => string.Concat(stage[sign].Get<SignGameAnswer>()!.parts.Select(part => part.IsOn ? 'x' : '.'));
        Assert.Equal(expected, $"{Strokes("Panel")} {Strokes("Wall")} {(stage.Level.disableInput ? "locked" : "free")}");
    }
}
