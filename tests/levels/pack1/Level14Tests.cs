/*
 * Plays the mixing puzzle of level 14 from short scripts of words. Play begins a stage, carries
 * out the words one by one through Do, and returns either "won" or how far the mixing has come.
 * Dropping a small pot on the big one pours its colour in, and dropping the same pot again takes a
 * colour back out. The second test looks at the small pots afterwards instead of at the outcome.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The rules of the big pot. Its small ones hold red, yellow, red and violet; orange is wanted.</summary>
public sealed class Level14Tests
{
    /// <summary>
    /// Set 2, orange, is the answer, to be mixed from 1 and 3. Red2 names no colour of its own and
    /// so keeps set 1 from Red.
    /// </summary>
    private const string Things = """
        <GyroController/><ColorController colors="1 #E8483F, 2 #F58F2E, 3 #FFD83A, 4 #4FB84A, 5 #3F82E8, 6 #8A48C8"/>
        <object name="Pot"><Level14MagicPot gyroController="#Stage" liquid="#Liquid" stream="#Stream" mouth="#Pot" mageAnimation="#Mage" AnswerColorSetId="2"/>
          <object name="Liquid"><SpriteRenderer material="Potion"/></object><object name="Stream"><SpriteRenderer/></object></object>
        <object name="Mage"><ClipPlayer><clip name="Default"/><clip name="Refuse"/><clip name="Complete"/></ClipPlayer></object>
        <object name="Red"><Level14MagicPotS pot="#Pot" liquid="#Red" startColorSetId="1"/><SpriteRenderer/></object>
        <object name="Yellow" use="#Red"><Level14MagicPotS liquid="#Yellow" startColorSetId="3"/></object>
        <object name="Red2" use="#Red"><Level14MagicPotS liquid="#Red2"/></object>
        <object name="Violet" use="#Red"><Level14MagicPotS liquid="#Violet" startColorSetId="6"/></object>
        """;

    /// <summary>
    /// Each shake under the lid adds 0.1. Taking the lid off starts the count again, so nine and
    /// nine shakes give 0.9. A pot dropped on the lid changes nothing, and a third colour is
    /// refused: in the last case Violet has to leave before Yellow gets in.
    /// </summary>
    [Theory]
    [InlineData("Red Yellow cap shake10", "won")]
    [InlineData("Red Yellow cap shake9", "open 0.9")]
    [InlineData("Red Yellow cap shake9 uncap cap shake9", "open 0.9")]
    [InlineData("Red Yellow shake10", "open 0")]
    [InlineData("Red Yellow cap Yellow shake9", "open 0.9")]
    [InlineData("Red Red2 cap shake10", "open 0")]
    [InlineData("Red Violet Yellow Violet Yellow cap shake10", "won")]
    public void Two_colours_under_a_lid_are_mixed_by_ten_shakes(string deeds, string expected) => Assert.Equal(expected, Play(deeds, isForGood: false));

    /// <summary>Red and yellow have become orange in both, and orange is all that comes out again.</summary>
    [Theory]
    [InlineData(false, "1 3")]
    [InlineData(true, "2 2")]
    public void What_is_mixed_for_good_stays_so_in_the_small_pots(bool isForGood, string expected)
    {
        using Stage stage = Begin(isForGood);
        // Orange is no longer the answer, so the level does not end and the colours can be taken
        // out again.
        stage.Get<Level14MagicPot>().AnswerColorSetId = 0;
        Do(stage, "Yellow Red cap shake10 uncap Red Yellow");
        Assert.Equal(expected, $"{Small(stage, "Red").colorSet.id} {Small(stage, "Yellow").colorSet.id}");
    }

    private static string Play(string deeds, bool isForGood)
    {
        using Stage stage = Begin(isForGood);
        Do(stage, deeds);
        // The strength in the liquid's material serves as the measure of progress, written with a
        // point in every culture.
        return stage.Level.IsComplete ? "won" : FormattableString.Invariant($"open {stage.Get<Level14MagicPot>().liquid["_Strength"]:0.#}");
    }

    private static Stage Begin(bool isForGood)
    {
        Stage stage = new(Things);
        stage.Get<Level14MagicPot>().EnableBackMixedColor = isForGood;
        return stage;
    }

    private static Level14MagicPotS Small(Stage stage, string name) => stage[name].Get<Level14MagicPotS>()!;

    private static void Do(Stage stage, string deeds)
    {
        Level14MagicPot pot = stage.Get<Level14MagicPot>();
        foreach (string deed in deeds.Split(' '))
        {
            switch (deed)
            {
                case "cap" or "uncap": pot.SetCap(deed == "cap"); break;
                // The rest of the word after "shake" is the number of shakes, so "shake10" gives
                // 10.
                case ['s', 'h', 'a', 'k', 'e', .. string times]: stage.World.Device.Hand.Shake(int.Parse(times, null)); break;
                default: pot.Dropped(Small(stage, deed)); break;
            }

            // Each deed gets 90 frames to play out before the next one.
            stage.Run(90);
        }
    }
}
