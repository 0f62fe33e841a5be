/*
 * Sorts command cards by dragging or lets the hero act on them, then checks the card order, the
 * hero's place or the level's outcome. Board writes the markup with one card for each word it is
 * given, two units apart. Start builds a stage from it and taps Play, so the frames that its
 * callers wait count from that tap. The dragging tests build their stage themselves, because they
 * need the cards before the run begins.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class RobotCardsTests
{
    private const string Acts = """<SimpleAnimationController/><ClipPlayer><clip name="Open"/><clip name="Walk"/><clip name="Fire"/></ClipPlayer>""";

    /// <summary>The key and the door lie in a row before the hero, a hole to his left and a crow to his right.</summary>
    private static string Board(string cards) => $"""
        <object use="RobotBoard">
          <RobotPuzzleController player="#Hero" fireTemplate="#Blaze" GoalPos="2 2" key="#Key" doorAnim="#Door"/>
          <part name="Buttons" at="0 -11"/>
          <part name="Cards" at="0 -8">
            {string.Concat(cards.Split(' ').Select((type, slot) =>
                $"<object use='RobotCard' at='{slot * 2} 0'><RobotPuzzleCommand type='{type}' Order='{slot}'/></object>"))}
          </part>
          <object name="Gate"><object name="Door">{Acts}</object></object>
          <object name="Key"><RobotPuzzleObject type="Key" Pos="1 2"/></object>
          <object name="Hole"><RobotPuzzleObject Pos="0 3"/></object>
          <object name="Guard"><RobotPuzzleObject type="Enemy" Pos="0 1"/></object>
          <object name="Hero" use="RobotWalker">
            <RobotPuzzleGil Pos="0 2"/>
            <part name="Side">{Acts}</part><part name="Front">{Acts}</part><part name="Back">{Acts}</part>
          </object>
          <object name="Blaze" sprite="Doll" hidden="true"/>
        </object>
        """;

    /// <summary>
    /// The cards lie at x 0, 2 and 4. The first one let go at 1.9 stays first, but at 2.1 it has
    /// passed the second and changes places with it. The height of the drop does not matter, as the
    /// case that ends at y -5 shows.
    /// </summary>
    [Theory]
    [InlineData("0 -8 to 0.9 -8", "Left Right Fire")] // just right of its own slot
    [InlineData("0 -8 to 1.9 -8", "Left Right Fire")]
    [InlineData("0 -8 to 2.1 -8", "Right Left Fire")]
    [InlineData("0 -8 to 6 -5", "Right Fire Left")]
    [InlineData("4 -8 to -3 -8", "Fire Left Right")]
    public void A_card_goes_into_the_gap_it_is_dropped_on(string drag, string expected)
    {
        using Stage stage = new(Board("Left Right Fire"));
        stage.Drag(drag);

        List<RobotPuzzleCommand> cards = stage.Get<RobotPuzzleController>().commands;
        Assert.Equal(expected, string.Join(' ', cards.Select(card => card.type)));
        // Whatever the new order, the cards settle on the same three slots, so the dropped one
        // does not stay where the finger left it.
        Assert.Equal([0, 2, 4], cards.Select(card => card.Transform.LocalPosition.X));
    }

    [Fact]
    public void A_pause_puts_the_dragged_card_back()
    {
        using Stage stage = new(Board("Left Right Fire"));
        // The finger is not lifted, and at x 6 the card is past the last one, where a drop would
        // put it at the end.
        stage.Play("wait 1, 1 down 0 -8, 1 to 6 -8, wait 2");
        stage.Level.Pause();

        Assert.Equal(RobotPuzzleCommand.Type.Left, stage.Get<RobotPuzzleController>().commands[0].type);
    }

    /// <summary>The next finger presses Play in the frame in which the first one lets the card go.</summary>
    [Fact]
    public void No_card_stays_in_the_hand_while_the_hero_walks()
    {
        using Stage stage = new(Board("Move1 Move1 Left"));
        // The Left card moves by only 1 and so stays last. The two moves before it take the hero
        // from 0 2 over the key to the goal at 2 2.
        stage.Play("wait 1, 1 down 4 -8, 1 to 5 -8, 1 up and 2 down 0 -11, wait 20, 2 up, wait 180");

        Assert.True(stage.Level.IsComplete);
    }

    /// <summary>Each row looks at the board so many frames after Play.</summary>
    [Theory]
    [InlineData("Move2", 200, "2 2 Right won")]
    [InlineData("Move1 Move1", 100, "1 2 Right open")]
    [InlineData("Left Move1 Right Move3", 260, "0 2 Right open")] // into the hole, and back to the start
    [InlineData("Right Move2 Left Left", 260, "0 2 Right open")] // the crow gets him
    [InlineData("Right Fire Move2 Left Left", 310, "0 0 Right open")] // through the burnt crow
    public void The_hero_obeys_the_cards(string cards, int frames, string expected)
    {
        using Stage stage = Start(cards);
        stage.Run(frames);

        RobotPuzzleGil hero = stage.Get<RobotPuzzleGil>();
        Assert.Equal(expected, $"{hero.Pos.X} {hero.Pos.Y} {hero.dir} {(stage.Level.IsComplete ? "won" : "open")}");
    }

    [Fact]
    public void Stop_does_not_take_back_a_win()
    {
        using Stage stage = Start("Move2");
        // The outcome is read 60 frames after the tap on Stop, so a reset set off by it would have
        // time to show.
        stage.Play("wait 132, 1 down 3.2 -11, 1 up, wait 60");

        Assert.True(stage.Level.IsComplete);
    }

    [Fact]
    public void Stop_puts_out_the_fire_and_brings_the_crow_back()
    {
        using Stage stage = Start("Right Fire");
        // The template is itself a child named Blaze but hidden, so a count by name alone would
        // find a flame where none burns.
        int Flames() => stage["RobotBoard"].Children.Count(thing => thing.Name.StartsWith("Blaze") && thing.Active);
        RobotPuzzleObject crow = stage["Guard"].Get<RobotPuzzleObject>()!;
        stage.Run(130);
        Assert.Equal((1, true), (Flames(), crow.IsDead));

        stage.Play("1 down 3.2 -11, 1 up, wait 60");
        Assert.Equal((0, false), (Flames(), crow.IsDead));
    }

    /// <summary>
    /// The caller owns the stage that comes back and has to dispose it.
    /// </summary>
    private static Stage Start(string cards)
    {
        Stage stage = new(Board(cards));
        stage.Play("wait 1, 1 down 0 -11, 1 up");
        return stage;
    }
}
