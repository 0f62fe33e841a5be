/*
 * Tests four moving parts of the mansion: a number wheel, a torch that shaking puts out, two
 * torches that pass fire on, and stairs that repeat without end. Each test builds only the objects
 * it needs, moves them with a finger script or by shifting the parent, and reads the state after
 * the frames have run. The torch tests share one markup method, which sets the place, the fire and
 * the targets.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class MansionTests
{
    /// <summary>
    /// The wheel has ten symbols and starts at 0, so a roll down by one ends at 9. A drag of 0.8
    /// falls back and one of 1.2 goes on, so half a row lies between them. A press that hardly
    /// moves is a click and rolls one on, even if it slips the other way.
    /// </summary>
    [Theory]
    [InlineData("1 down 0 0, 1 to 0 1.2, 1 up", 1)]
    [InlineData("1 down 0 0, 1 to 0 0.8, 1 up", 0)]
    [InlineData("1 down 0 0, 1 to 0 -1.2, 1 up", 9)]
    [InlineData("1 down 0 0, 1 to 0 5, 1 up", 1)] // one row a frame at most
    [InlineData("1 down 0 0, 1 to 0 2.1, 1 to 0 4.2, 1 to 0 5.6, 1 up", 3)]
    [InlineData("1 down 0 0, 1 up", 1)]
    [InlineData("1 down 0 0, 1 to 0 -0.1, 1 up", 1)] // a click that slips
    [InlineData("1 down 0 0, 1 up, wait 3, 1 down 0 0, 1 up, wait 3, 1 down 0 0, 1 up", 3)] // taps quicker than the roll
    [InlineData("1 down 0 0, pause, resume, 1 up", 0)] // a pause is no tap
    public void A_wheel_settles_on_the_nearest_symbol_and_says_so_once(string fingers, int expected)
    {
        using Stage stage = new("""
            <object name="Wheel">
              <NumericSpinner interaction="Drag" IsTouchAndNext="true" magin="1.3" numContainer="#Rows" NumSprites="#Rows"
                  SpriteSources="Doll Doll Doll Doll Doll Doll Doll Doll Doll Doll"/>
              <BoxCollider size="2 3"/>
              <object name="Rows"><object name="A" sprite="Doll"/><object name="B" sprite="Doll"/><object name="C" sprite="Doll"/></object>
            </object>
            """);
        NumericSpinner wheel = stage.Get<NumericSpinner>();
        List<int> settled = [];
        // Each settling adds an entry, so the list also shows how often the wheel reported. Three
        // quick taps must give the single entry 3, not 1, 2, 3.
        wheel.OnFixedAction = () => settled.Add(wheel.CurrentNum);
        stage.Play($"wait 1, {fingers}, wait 30");
        Assert.Equal([expected], settled);
        // At rest the rows are back at their starting place, whatever the number, and the wheel
        // takes input again.
        Assert.Equal(("Rows 0 0", false), (stage.PlacesOf("Rows"), wheel.IsInactive));
    }

    /// <summary>
    /// The first stroke only sets the direction, so 11 strokes make ten reversals and 10 make nine.
    /// At 8 frames a stroke ten reversals need at least 80 frames, more than the 60 of a second, so
    /// even 30 strokes do not help.
    /// </summary>
    [Theory]
    [InlineData(11, 5, false)]
    [InlineData(10, 5, true)] // the first stroke is no reversal
    [InlineData(30, 8, true)] // too slow
    public void Ten_reversals_in_a_second_put_a_torch_out(int strokes, int frames, bool burns)
    {
        using Stage stage = new(Torch("Carried", 0, burns: true));
        stage.Play("wait 1, 1 down 0 0");
        for (int i = 1; i <= strokes; i++)
        {
            // Odd strokes go to x 2 and even ones back to 0, so each stroke after the first turns
            // round.
            stage.Play($"1 to {i % 2 * 2} 0 and wait {frames}");
        }

        Assert.Equal((burns, burns), (stage.Get<DraggableTorch>().IsFired, stage["Flames"].Active));
    }

    /// <summary>
    /// The carried torch does not know the one on the wall directly: its target is the holder,
    /// which names that torch. One flame is enough for both, and two cold torches stay cold.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void Fire_passes_between_two_torches_either_way(bool carried, bool onWall, bool expected)
    {
        using Stage stage = new(Torch("Carried", 0, carried, "#Holder") + Torch("Wall", 4, onWall)
            + """<object name="Holder" at="4 0"><MansionTorch col="#Holder" draggableTorch="#Wall"/><BoxCollider size="1 1"/></object>""");
        stage.Drag("0 0 to 4 0");
        Assert.Equal((expected, expected), (stage["Carried"].Get<DraggableTorch>()!.IsFired, stage["Wall"].Get<DraggableTorch>()!.IsFired));
    }

    /// <summary>
    /// Three pieces 3 apart repeat every 9 units. After six steps of 1, C would stand at 9 and B at
    /// 6; both have passed the limit of 4 and are 9 lower, at 0 and -3, while A has just come to 3.
    /// </summary>
    [Theory]
    [InlineData(1, "A 3 3, B -3 -3, C 0 0")]
    [InlineData(-1, "A 0 0, B 3 3, C -3 -3")]
    public void Endless_stairs_bring_the_piece_that_has_left_to_the_other_end(int way, string expected)
    {
        using Stage stage = new("""
            <object name="Stairs">
              <InfiniteScrollObject nodes="#B #A #C" LeftNodeMovePos="-4" RightNodeMovePos="4"/>
              <object name="A" at="-3 -3"/><object name="B"/><object name="C" at="3 3"/>
            </object>
            """);
        for (int i = 0; i < 6; i++)
        {
            // The parent moves, not the pieces, and a frame follows each unit, so that every piece
            // is checked soon after it crosses the limit.
            stage["Stairs"].Transform.Position += new System.Numerics.Vector3(way, way, 0);
            stage.Run(1);
        }

        Assert.Equal(expected, stage.PlacesOf("A", "B", "C"));
    }

    private static string Torch(string name, int x, bool burns, string targets = "") => $"""
        <object name="{name}" at="{x} 0">
          <DraggableTorch interaction="Drag" IsFired="{(burns ? "true" : "false")}" flames="#Flames" fireCol="#{name}" targets="{targets}"/>
          <BoxCollider size="1 1"/><object name="Flames"/>
        </object>
        """;
}
