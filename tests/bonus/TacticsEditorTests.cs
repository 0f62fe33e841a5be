/*
 * Drives the tactics stage editor through its buttons and tiles and checks what it shows, refuses
 * and writes. Tap turns a short text into taps: a word with a comma is a tile, any other word is a
 * button, and a chosen tool stays in hand for the tiles after it. Most results are read from the
 * status text, from unitList or from the files that Published finds. Loading, publishing and
 * trying work on the number in the input field, so the digits have to be tapped before them.
 */
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Tamsel.StageEditor;
using Xunit;

namespace Tests;

public class TacticsEditorTests
{
    /// <summary>The smallest stage: Abel fells one foe.</summary>
    private const string Duel = "Foe1 0,0; Abel 1,0";

    /// <summary>
    /// xUnit makes a new object of this class for every test case, so a case begins with its own
    /// world and an empty board.
    /// </summary>
    private readonly World world = RealGame.Open(TacticsGameStageEditor.SceneName);

    /// <summary>
    /// Looked up at every use, so that no test holds on to an editor from before a change of scene.
    /// </summary>
    private TacticsGameStageEditor Editor => world.Find<TacticsGameStageEditor>()!;

    /// <summary>
    /// GetFiles lists files and no folders. A folder that bears a stage's name therefore does not
    /// count as published.
    /// </summary>
    private string[] Published => Directory.GetFiles(world.Device.ProgramFolder, "tactics*", SearchOption.AllDirectories);

    [Fact]
    public void AStageIsBuiltPublishedLoadedAndWon()
    {
        // The second tap on a friend's tile adds strength, and Digit1 with Digit2 makes the number
        // 12. Abel comes twice because Charlotte takes his tile and calls him back.
        Tap("Wide5; High3; Resize; Rock 0,0; Hole 2,0; Foe2 3,0 4,1; Foe3 1,2; Foe1 2,1");
        Tap("Abel 1,1; Charlotte 1,1; Patrick 1,0 1,0; Abel 3,2 3,2; Digit1; Digit2; Publish");
        Assert.Equal("The moves do not win: 2 foes are left.", Editor.textStatus.Text);
        Tap("Eraser 3,2; Abel 2,2; Pepe 4,0 4,0; Publish");
        string file = Assert.Single(Published);
        string written = File.ReadAllText(file);
        Assert.EndsWith(Path.Combine("Resources", "TacticsGame", "tacticsGameLevel12.json"), file);

        // Backspace makes 12 into 1, so another stage is loaded in between. The file is deleted
        // after 12 has been read again, so the equal text must have been written anew from the
        // loaded stage.
        Tap("Backspace; Load; Digit2; Load");
        File.Delete(file);
        Tap("Publish");
        Assert.Equal(written, File.ReadAllText(file));

        string[] moves = ["Abel to Board[1 1]", "Charlotte to Board[1 1]", "Patrick to Board[1 0]", "Abel to Board[2 2]", "Pepe to Board[4 0]"];
        // Every drag is followed by a wait until the blow is over, because a friend who is dropped
        // during a blow makes no move.
        Assert.Equal(Outcome.Won, world.Play(["tap Try", .. moves.SelectMany(move => new[] { $"drag {move}", "wait Board.IsAttacking=false" })]));
        world.Click("BackToEditor");
        Assert.Null(world.Find<BonusTacticsGame>());
        // Publishing once more shows that trying the stage has not changed what the editor holds.
        Tap("Publish");
        Assert.Equal(written, File.ReadAllText(file));
    }

    /// <summary>
    /// The sentences count from 1, so tile 3,0 is column 4 and row 1. Digit1 is tapped before the
    /// row: Backspace leaves no number, and three zeros make 1000, which is above 999.
    /// </summary>
    [Theory]
    [InlineData($"{Duel}; Backspace", "a number from 1 to 999")]
    [InlineData($"{Duel}; Digit0; Digit0; Digit0", "a number from 1 to 999")]
    [InlineData("Foe1 2,0; Abel 3,0; Wide3; Resize", "Abel stands outside the board, in column 4 and row 1")]
    [InlineData("Foe1 3,0; Abel 2,0; Wide3; Resize", "needs a foe")]
    [InlineData("Foe2 0,0; Abel 1,0 0,1", "In move 2 Abel is on the board already")]
    [InlineData("Foe2 0,0; Abel 1,0; Pepe 0,0", "In move 2 Pepe steps on a foe")]
    [InlineData($"{Duel}; Rock 1,0", "In move 1 Abel stands on a hole or a rock")]
    [InlineData($"Charlotte 2,2; {Duel}", "In move 1 Charlotte calls nobody back")]
    [InlineData($"{Duel}; Charlotte 1,0", "Abel is called back by Charlotte, but not put down again")]
    [InlineData("Foe1 0,0; Rock 1,0; Patrick 2,0", "one foe is left")]
    public void WhatTheGameCouldNotPlayIsRefusedWithASentence(string taps, string sentence)
    {
        Tap($"Digit1; {taps}; Publish");
        Assert.Contains(sentence, Editor.textStatus.Text);
        Assert.Empty(Published);
    }

    /// <summary>The result is each thing's id, its attack and its tile.</summary>
    [Theory]
    [InlineData("Rock 0,0; Foe2 0,0", "Obstacle2*1@0,0")]
    [InlineData("Abel 0,0 1,1 1,1 1,1; Pepe 1,1", "Player1*3@0,0 Player1*3@1,1")]
    [InlineData("Gordon 0,0; Charlotte 0,0 0,0 1,1", "Player3*1@0,0 Player6*3@0,0 Player6*3@1,1")]
    [InlineData("Foe2 0,0; Abel 0,0; Eraser 0,0", "Enemy2*2@0,0")]
    [InlineData("Foe2 0,0; Abel 0,0; ShowFriends; Eraser 0,0 0,0", "Player1*1@0,0")]
    public void ATileTakesOneFoeOrObstacleAndTheFriendsWhoComeAfter(string taps, string expected)
    {
        Tap(taps);
        // The second row shows that strength belongs to the friend and not to the tile: the
        // further taps on 1,1 raise Abel to 3 on 0,0 as well. The eraser takes the friend before
        // the foe, but after ShowFriends it spares him.
        Assert.Equal(expected, string.Join(' ', Editor.unitList.Select(unit => $"{unit.type}{unit.id}*{unit.attack}@{unit.pos.X},{unit.pos.Y}")));
    }

    [Fact]
    public void TheTilesAddUpAllBlowsOnTheBoardAsLargeAsItIsNow()
    {
        Tap("Rock 1,1; Hole 3,1; Patrick 2,1 2,1; Pepe 3,0; Wide5; High3; Resize");
        // The upper row comes first. Patrick has strength 2 and Pepe 1, so the hole at 3,1 gets 3
        // from both, while 4,1 gets 2 and 3,2 gets 1.
        Assert.Equal("00010 00032 00000", Stage.Rows(5, 3, tile => $"{Editor.GetChip(tile)!.damage}"));
    }

    [Fact]
    public void AMoveThatIsMadeAgainAfterLoadingIsTheLastOne()
    {
        Tap("Digit4; Digit9; Load; Eraser 3,1; Abel 3,1; Publish");
        // The erased move has to be added at the end. Anywhere else the text would differ from the
        // game's own stage 49.
        Assert.Equal(RealGame.Content.Text(Common.TACTICSGAME_FILE_PATH + 49, ".json"), File.ReadAllText(Assert.Single(Published)));
    }

    [Fact]
    public void EveryStageOfTheGameComesOutOfTheEditorAsItWentIn()
    {
        // States are compared as JSON, so two stages that were read separately are equal when all
        // their steps are.
        static IEnumerable<string> Steps(TacticsGameStageData stage) => stage.Replay().Select(StageFile.ToJson);
        foreach (int id in Enumerable.Range(1, Common.BONUSGAME_TACTICS_MAXLEVEL))
        {
            TacticsGameStageData stage = TacticsGameStageData.Read(world.Content, id);
            Editor.Load(stage);
            // All stages go out under the number 999, each over the one before, and are read back
            // through the world, which knows the published files.
            Editor.header.levelInputField.Text = "999";
            Editor.header.OnPressPublishButton();
            Assert.Equal(Steps(stage), Steps(TacticsGameStageData.Read(world, 999)));
        }
    }

    [Fact]
    public void AFileThatCannotBeReadOrWrittenLeavesAllAsItWas()
    {
        // The failed load has to leave the duel on the board, since the next line publishes it as
        // stage 99.
        Tap($"{Duel}; Digit9; Digit9; Load");
        Assert.StartsWith("There is no stage file", Editor.textStatus.Text);
        Tap("Publish; Try");
        Assert.StartsWith("The game cannot play stage 99", Editor.textStatus.Text);

        string file = Assert.Single(Published);
        File.WriteAllText(file, "{\"size\":");
        Tap("Load");
        Assert.Contains("is damaged", Editor.textStatus.Text);
        Assert.Equal(2, Editor.unitList.Count);

        File.Delete(file);
        // A folder in the place of the file makes the writing fail.
        Directory.CreateDirectory(file);
        Tap("Publish");
        Assert.StartsWith("The file is as it was", Editor.textStatus.Text);
        Assert.Empty(Published);
    }

    [Fact]
    public void ADamagedFileKeepsNobodyFromTheGamesOwnStage()
    {
        Tap($"{Duel}; Digit1; Publish");
        File.WriteAllText(Assert.Single(Published), "{\"size\":");
        Tap("Try");
        Assert.Contains("is damaged", Editor.textStatus.Text);

        new BonusStage(Common.BonusGame.Tactics, 1).Select();
        GameManager.Instance.SwitchScene(BonusGameController.SceneName);
        world.RunSeconds(2);
        // The duel has one foe and the game's own stage 1 has four, so the count tells which of
        // the two was opened.
        Assert.Equal(4, world.Find<BonusTacticsGame>()!.State.enemies.Count);
    }

    /// <summary>Taps buttons by their names, and the tiles that stand behind a name.</summary>
    private void Tap(string taps) => world.Play(taps.Split([';', ' '], StringSplitOptions.RemoveEmptyEntries)
        .Select(word => word.Contains(',') ? $"tap Tiles[{word.Replace(',', ' ')}]" : $"tap {word}"));
}
