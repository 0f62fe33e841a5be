/*
 * Plays the tube sorting game, whose BonusGame is WaterSort, through its real scenes. Moves come
 * from ColorSortStageMaker, which gives a stage's stored solution as commands, so the tests can
 * stop partway and go on by hand or by hint. The rest checks the sign of a stuck board, the
 * refusal panel, the colours and damaged stage files.
 */
using Platform.Draw;
using Platform.Input;
using Platform.Scene;
using Quorvik.UI;
using Studio;
using Tamsel;
using Xunit;
using static Tamsel.Common;

namespace Tests;

public class ColorSortGameTests
{
    public static TheoryData<int> Stages => BonusGames.StagesOf(BonusGame.WaterSort);

    [Theory, MemberData(nameof(Stages))]
    public void TheStoredSolutionWins(int stage) => BonusGames.Win(BonusGame.WaterSort, stage);

    [Theory]
    [InlineData(4)]
    [InlineData(35)]
    [InlineData(200)]
    public void TheHintWinsAfterMovesUndoAndRedo(int stage)
    {
        World world = BonusGames.Open($"WaterSort{stage}");
        // Three moves, two undone and one done again leave the board after two moves. As states[0]
        // is the start, that is states[2].
        world.Play([.. new ColorSortStageMaker().Moves(RealGame.Tiny, stage).Take(3), "wait 2", "tap Undo", "tap Undo", "tap Redo"]);
        TubeState second = BonusColorSortGame.ReadStage(RealGame.Tiny, stage, _ => true).states[2];
        Assert.Equal(second.tubes.Select(tube => tube.colors), world.Find<BonusColorSortGame>()!.State.tubes.Select(tube => tube.colors));
        Assert.Equal(Outcome.Won, world.FollowHint());
    }

    [Fact]
    public void PlayGoesOnFromWhereTheHintIsLeft()
    {
        // Two steps of the hint stand for the first two moves, so the play below skips these and
        // goes on with the third. The waits on the arrow keep a tap from coming while the hint is
        // still opening or closing.
        World world = BonusGames.Open("WaterSort4");
        world.Play("tap Hint", "tap Buy", "tap SolveNext", "tap SolveNext", "wait Arrow shown", "tap SolveClose", "wait Arrow hidden");
        Assert.Equal(Outcome.Won, world.Play(new ColorSortStageMaker().Moves(RealGame.Tiny, 4).Skip(2)));
    }

    /// <summary>
    /// The waits are the check, in the order in which the sign must come and go. Undo frees the
    /// board and Redo blocks it again. The last drag is a legal move that hides the sign for a
    /// moment, but it leads into another dead end.
    /// </summary>
    [Fact]
    public void GordonFretsForAsLongAsTheBoardIsStuck() => BonusGames.Open("WaterSort25").Play(
        "drag Stand2/Tube to Stand4/Tube", "drag Stand3/Tube to Stand2/Tube", "drag Stand3/Tube to Stand4/Tube",
        "wait Trouble shown", "tap Undo", "wait Trouble hidden", "tap Redo", "wait Trouble shown",
        "drag Stand1/Tube to Stand4/Tube", "wait Trouble hidden", "wait Trouble shown");

    [Fact]
    public void ARefusalShowsBothColoursAsTheTubesStand()
    {
        World world = BonusGames.Open("WaterSort1");
        BonusColorSortGame game = world.Find<BonusColorSortGame>()!;
        world.Play("drag Stand1/Tube to Stand3/Tube", "drag Stand2/Tube to Stand3/Tube", "wait Refusal shown", "wait Refusal hidden");
        // Compared through GetColor, since the same colour number looks different from stage to
        // stage.
        Assert.Equal((game.GetColor(1), game.GetColor(0)), (game.ngPanel.color1.Color, game.ngPanel.color2.Color));
        world.Play("drag Stand4/Tube to Stand3/Tube");
        Assert.DoesNotContain(game.ngPanel.color2.Color, game.colorIds.Select(game.GetColor)); // an empty tube has no colour
    }

    [Fact]
    public void AStageAlwaysHasTheSameColours()
    {
        // GetColor is bound to one game, so each call opens the stage once and asks it for ten
        // colours. Equal palettes from two separate openings show that they hang on the stage and
        // not on chance.
        static Color[] PaletteOf(string stage) => [.. Enumerable.Range(0, 10).Select(BonusGames.Open(stage).Find<BonusColorSortGame>()!.GetColor)];
        Assert.Equal(PaletteOf("WaterSort7"), PaletteOf("WaterSort7"));
        Assert.NotEqual(PaletteOf("WaterSort7"), PaletteOf("WaterSort8"));
    }

    /// <summary>
    /// The first has no position at all; in the second the tube holds four colours at the start but
    /// a single one after the move.
    /// </summary>
    [Theory]
    [InlineData("""{"states":[]}""")]
    [InlineData("""{"states":[{"tubes":[{"colors":[0,0,0,0]}]},{"tubes":[{"colors":[0]}]}]}""")]
    public void ADamagedStageIsTold(string text)
    {
        using Files files = new();
        File.WriteAllText(Path.Combine(files.Folder, "colorSortLevel1.json"), text);
        World world = BonusGames.Open("WaterSort1", RealGame.With(files));
        Assert.Contains("missing or damaged", world.Find<MessagePopup>()!.messageText!.Text);
    }
}
