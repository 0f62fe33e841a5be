/*
 * Checks the pouring puzzle from three sides: a played stage with a finger, the rule that tells
 * whether a pour is left, and the searches for the shortest solution. The cases share one
 * notation, which ColorSortStageMaker.Parse reads: a letter is a layer, bottom first, and a lone -
 * is an empty tube. Tell writes a played position back in the same letters, so that result and
 * expectation can be compared as text.
 */
using Platform.Motion;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

public class ColorSortTests
{
    /// <summary>The tubes stand at x = -4, 0 and 4. A move names the places of two, and the result the scene's last answer.</summary>
    [Theory]
    [InlineData("ABB B -", "-4 0", "A BBB - Poured")]
    [InlineData("BAAA CCA -", "-4 0", "BAA CCAA - Poured")] // there is room for one layer only
    [InlineData("BA CCAA -", "-4 0", "BA CCAA - Default")] // full
    [InlineData("BA AB -", "-4 0", "BA AB - Refused")]
    [InlineData("BA AB -", "4 0", "BA AB - Refused")] // an empty tube
    [InlineData("BA AB -", "-4 -2", "BA AB - Default")] // between two
    [InlineData("BA AB -", "-4 0", "B ABA - Poured", false)]
    [InlineData("BA AAA -", "-4 0", "B AAAA - Sorted")]
    [InlineData("ABAB BABA -", "-4 4, 0 -4, 0 4, -4 0", "AB BAAA BB Poured")]
    [InlineData("ABC CABA -", "-4 4", "AB CABA C Stuck")]
    [InlineData("ABB B -", "-4 0 quickly, -4 4", "- BBB A Poured")] // the finger that comes for the next tube ends the pour
    [InlineData("ABB B -", "-4 0 paused", "ABB B - Default")]
    [InlineData("AA BB -", "-4 0", "- BBAA - Poured", false)] // full, but not sorted
    [InlineData("AABB BBAA -", "-4 4, 0 -4, 0 4", "AAAA - BBBB won")]
    public void A_tube_pours_its_top_colour_where_it_is_dropped(string tubes, string moves, string expected, bool checksColour = true)
    {
        // Tube i stands at i * 4 - 4, so the first three come to -4, 0 and 4, the places that the
        // moves name. The stand carries this offset, and the tube inside it rests at a local x of
        // 0.
        IEnumerable<string> stands = ColorSortStageMaker.Parse(tubes).tubes.Select((tube, i) => $"""
            <object use="TubeStand" at="{(i * 4) - 4} -2">
              <part name="Tube"><TestTube ColorIndexes="{string.Join(' ', tube.colors)}" liquidVolume="{tube.Volume()}"/></part>
            </object>
            """);
        using Stage stage = new($"""
            <ColorSortGameController tubes="#Stands" colorController="#PotionColors" colorIds="0 1 2" mage="#Mage"
                IsCheckTopColor="{(checksColour ? "true" : "false")}"/>
            <object use="PotionColors"/>
            <object name="Mage"><SimpleAnimationController/><ClipPlayer><clip name="Complete"/></ClipPlayer></object>
            <object name="Stands">{string.Concat(stands)}</object>
            <ClipPlayer><clip name="Default"/><clip name="Poured"/><clip name="Sorted"/><clip name="Refused"/><clip name="Stuck"/></ClipPlayer>
            """);
        // A move has two words, or three when it says how it is made. With two, the last word is a
        // place and matches neither "paused" nor "quickly".
        foreach (string[] move in moves.Split(", ").Select(move => move.Split(' ')))
        {
            // The finger stays down here, so that a pause can come while the tube is still held.
            stage.Play($"1 down {move[0]} 0, 1 to {move[1]} 0");
            if (move[^1] == "paused")
            {
                // The pause has to end the drag by itself: the finger is lifted only afterwards,
                // over another tube, and must not pour.
                stage.Level.Pause();
                stage.Level.Resume();
            }

            stage.Play("1 up");
            // After 3 frames the pour is still under way when the next finger comes down; 100
            // frames let it end and the tube return to its stand.
            stage.Run(move[^1] == "quickly" ? 3 : 100);
        }

        ColorSortGameController board = stage.Get<ColorSortGameController>();
        // Completion is asked first, so a won level reads "won" even if its input is disabled too.
        // Otherwise the clip that was played last tells how the move was answered.
        string end = stage.Level.IsComplete ? "won" : stage.Level.disableInput ? "locked" : stage.Level.Get<ClipPlayer>()!.Playing!;
        Assert.Equal(expected, $"{Tell(board.State)} {end}");
        // However a move ended, also when it was refused or cut short, each tube must be back in
        // its stand, upright and without its highlight.
        Assert.All(board.tubes, tube => Assert.Equal((0, 0, false), (tube.Transform.LocalPosition.X, tube.Transform.Angles.Z, tube.highLight.Active)));
    }

    /// <summary>
    /// A whole run of the top colour has to find room. In AAA AA the three have two places and the
    /// two have one, so neither fits; in BCAA the two A find one place in each of the other tubes.
    /// A full tube of one colour may still go into an empty one.
    /// </summary>
    [Theory]
    [InlineData("ABAB BABA", false)]
    [InlineData("AAA AA", false)] // only a part of a run would fit
    [InlineData("BCAA CBA BCA", true)] // it fits into two tubes together
    [InlineData("AAAA -", true)]
    public void A_position_is_stuck_when_no_top_colour_can_be_poured_away(string tubes, bool hasMove) =>
        Assert.Equal(hasMove, ColorGameSolver.EnableMove(ColorSortStageMaker.Parse(tubes)));

    /// <summary>
    /// Null stands for a position without a solution, 0 for one that is solved from the start.
    /// </summary>
    [Theory]
    [InlineData("AAAA BBBB - -", 0)]
    [InlineData("AABB BBAA - -", 3)]
    [InlineData("ABAB BABA -", 7)]
    [InlineData("ABCA BCAB CCBA -", 9)]
    [InlineData("ABAB BABA", null)]
    public void Both_searches_find_the_fewest_pours(string tubes, int? pours)
    {
        // One solver is used for both calls, so the check must leave nothing behind that spoils
        // the full search after it.
        ColorGameSolver solver = new();
        Assert.Equal(pours is not null, solver.Solve(ColorSortStageMaker.Parse(tubes), isCheckOnly: true));
        // Step counts positions with the first included, so a solved start has Step 1 and needs 0
        // pours.
        Assert.Equal(pours, solver.Solve(ColorSortStageMaker.Parse(tubes), isCheckOnly: false) ? solver.CreateStageData().Step - 1 : null);
        // A second search must agree on the number; when it finds nothing, the null passes through
        // the subtraction.
        Assert.Equal(pours, ColorSortSearch.Shortest(ColorSortStageMaker.Parse(tubes))?.Step - 1);
    }

    /// <summary>
    /// Each row is a list of positions, from the start to the end. In the sound one B goes to the
    /// empty tube, A onto AAA, and B back onto BBB: three pours, each between two neighbouring
    /// positions. With two colours only A and B are in the palette.
    /// </summary>
    [Theory]
    [InlineData("AB BA -, A BA B, AA B B, AA BB -", false)] // it ends unsolved
    [InlineData("AAAB BBBA -, AAA BBBA B, AAAA BBB B, AAAA BBBB -", true)]
    [InlineData("AAAB BBBA -, AAA BBBA B, AAAA BBBB -", false)] // two pours at once
    [InlineData("AAAB BBB A, AAA BBB AB, AAA BBBB A, AAAA BBBB -", false)] // onto another colour
    [InlineData("AAA A -, AAAA -  -", false)] // a tube more
    [InlineData("CCC C, CCCC -", false)] // not in the palette
    [InlineData("AAA A--B, - AAAA", false)] // a gap
    public void A_stage_is_sound_when_lawful_pours_solve_it(string states, bool isSound) =>
        Assert.Equal(isSound, new ColorSortGameStageData { states = [.. states.Split(", ").Select(ColorSortStageMaker.Parse)] }.IsSound(colorCount: 2));

    /// <summary>
    /// Only the lowest Volume() layers are told, whatever else the list of colours holds. Colour 0
    /// becomes A, and a tube with no layer is padded to -.
    /// </summary>
    private static string Tell(TubeState state) => string.Join(' ',
        state.tubes.Select(tube => string.Concat(tube.colors.Take(tube.Volume()).Select(color => (char)('A' + color))).PadRight(1, '-')));
}
