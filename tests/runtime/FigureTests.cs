/*
 * Checks that dragging, sorting and dissolving reach each part of a figure, and also a hat that is
 * hung on its head. The scenes use named figures in place of single pictures, and the results are
 * read from the painter's order or from the values of the renderers.
 */
using Platform.Draw;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The kit treats a figure of many parts as it treats one picture.</summary>
public class FigureTests
{
    private const string Hat = """<part name="Head"><object name="Hat"><SpriteRenderer/></object></part>""";

    /// <summary>The figure A stands in front of a rock, and before the figure B in the file. The result is what is drawn, from the back.</summary>
    [Theory]
    [InlineData("DragAndDropUnit", "1 down 0 0", "Rock B B A A Hat")]
    [InlineData("DragAndDropUnit", "1 down 0 0, 1 to 0 3, 1 up", "A A Hat B B Rock")]
    [InlineData("DragAndDropUnit", "1 down 0 0, 1 to 0 -3, 1 up", "B B Rock A A Hat")]
    [InlineData("DragAndDropOrderUnit FixedOrder=\"true\"", "1 down 0 0, 1 up, 1 down 5 1, 1 up", "Rock A A Hat B B")]
    public void A_figure_is_touched_raised_and_sorted_as_a_whole(string unit, string fingers, string expected)
    {
        using Stage stage = new($"""
            <object name="Rock" scale="3"><SpriteRenderer/><DragAndDropUnit interaction="Drag"/></object>
            <object name="A" figure="Doll"><{unit} interaction="Drag"/>{Hat}</object>
            <object name="B" figure="Doll" at="5 1"><{unit} interaction="Drag"/></object>
            """);
        stage.Play(fingers);
        // Parts of a figure are listed under its name and the hat under its own, so A with its hat
        // reads A A Hat. While held it is in front. Once dropped, height decides: at 3 it is
        // behind B at 1 and the rock at 0, at -3 before both. With FixedOrder B stays before the
        // rock although it stands higher.
        Assert.Equal(expected, string.Join(' ', Painter.FromBack(stage.Level.Object).Select(part => part.Figure ?? part.Object)));
    }

    [Fact]
    public void A_figure_dissolves_without_a_list_of_its_parts()
    {
        using Stage stage = new($"""<object name="A" figure="Doll"><NoiseDead/>{Hat}</object>""");
        // No sprites are assigned first, so NoiseDead has to find the two parts and the hat by
        // itself.
        stage.Get<NoiseDead>().Dead(0.1f, 0, isSetInactive: false);
        stage.Run(10);
        Assert.Equal([0, 0, 0], stage["A"].GetAllBelow<SpriteRenderer>().Select(part => part["_MixOpacity"]));
    }

    [Theory]
    [InlineData("Doll", 0)]
    [InlineData("Abel", 1)]
    public void Friends_fade_and_others_break_up(string figure, float softly)
    {
        using Stage stage = new($"""<object name="A" figure="{figure}"><NoiseDead/>{Hat}</object>""");
        stage.Get<NoiseDead>().Dead(0.1f, 0, isSetInactive: false);
        stage.Run(10);
        // The hat must get the same value as the figure that wears it.
        Assert.All(stage["A"].GetAllBelow<SpriteRenderer>(), part => Assert.Equal(softly, part["_Softly"]));
    }
}
