/*
 * Plays whole scenes of the water sort, defense, tactics and labyrinth games as a player would,
 * and checks what the shell around them does. Progress and music have to survive a restart, the
 * last stage has to lead through the final screen to the list, and a bad file has to end in a
 * message and on the map. The tests build a World, drive it with Play and Click, and take the
 * winning moves from StageMaker.Of(game).
 */
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Studio;
using Tamsel;
using Xunit;
using static Tamsel.Common;

namespace Tests;

/// <summary>What the shell promises, held against the real games.</summary>
public sealed class FourGamesTests
{
    public static TheoryData<BonusGame> Games => [BonusGame.WaterSort, BonusGame.Defense, BonusGame.Tactics, BonusGame.Labyrinth];

    [Theory, MemberData(nameof(Games))]
    public void AnEveningsProgressAndMusicAreThereTheNextDay(BonusGame game)
    {
        using Files files = new();
        // Both calls name the same preferences.txt, so the second world finds what the first one
        // stored there. That is how the test plays a restart.
        World Start()
        {
            World world = new(RealGame.Tiny) { Preferences = new Preferences(Path.Combine(files.Folder, "preferences.txt")) };
            world.Add(world.Content.Load("Framework"));
            new BonusStage(game, User.Instance.BonusGameLevel(game)).Select();
            world.Add(world.Content.Load(BonusGameController.SceneName));
            world.RunSeconds(1);
            return world;
        }

        World evening = Start();
        HashSet<int> tracks = [SoundManager.Instance.CurrentBGMIndex];
        // HashSet.Add is false for a number it already holds, so a track that comes round too
        // early fails. With three tracks there are two taps.
        for (int i = 1; i < evening.Find<MusicBox>()!.bgmIndexes.Count; i++)
        {
            evening.Play("tap NextTrack");
            Assert.True(tracks.Add(SoundManager.Instance.CurrentBGMIndex));
        }

        int chosen = SoundManager.Instance.CurrentBGMIndex;
        Assert.Equal(Outcome.Won, evening.Play(StageMaker.Of(game).Moves(RealGame.Tiny, 1)));
        // The tuple is filled from left to right: Start() opens the second world first, and the
        // track is read after that.
        Assert.Equal((2, chosen), (Start().Find<BonusGameLevel>()!.Stage, SoundManager.Instance.CurrentBGMIndex));
    }

    [Theory, MemberData(nameof(Games))]
    public void TheLastStageLeadsToTheFinalScreenAndTheListBackToAnEarlyOne(BonusGame game)
    {
        int last = BonusGameMaxLevel(game);
        World world = BonusGames.Open($"{game}{last}");
        Assert.Equal(Outcome.Won, world.Play(StageMaker.Of(game).Moves(RealGame.Tiny, last)));
        world.Click("Next");
        Assert.Equal(game, world.Find<BonusGameWaterSortComplete>()!.type);
        world.Click("Done");
        world.Find<MessagePopup>()?.Hide(); // the labyrinth's announcement
        // The doubled braces print single ones, so a last stage of 60 gives "tap
        // Ticket{level=59}".
        world.Play("wait 1", $"tap {game}/List", $"tap Ticket{{level={last - 1}}}");
        BonusGameLevel level = world.Find<BonusGameLevel>()!;
        Assert.Equal((game, last - 1, true), (level.type, level.Stage, level.IsHintUsed()));
    }

    /// <summary>Without a text the file is missing.</summary>
    [Theory]
    [InlineData("WaterSort1", "colorSortLevel1.json", null)]
    [InlineData("WaterSort1", "colorSortLevel1.json", """{"states":[{"tubes":[""")]
    [InlineData("Defense1", "defenseGameLevel1.json", null)]
    [InlineData("Defense1", "defenseGameLevel1.json", "{}")]
    [InlineData("Defense1", "BonusDefenseLevelMaster.tsv", null)]
    [InlineData("Tactics1", "tacticsGameLevel1.json", null)]
    [InlineData("Tactics1", "tacticsGameLevel1.json", """{"players":[null]}""")]
    [InlineData("Tactics1", "TacticsStages.tsv", "id\tset\n1")]
    [InlineData("Labyrinth1", "OneStrokeMaze-1.json", null)]
    [InlineData("Labyrinth1", "OneStrokeMaze-1.json", "")]
    [InlineData("Labyrinth1", "OneStrokeMaze-SolveData-1.json", "{}")]
    [InlineData("Labyrinth1", "BonusLabyrinthLevelMaster.tsv", "level\tid")]
    public void ABadFileIsToldAndLeadsBackToTheFair(string stage, string name, string? text)
    {
        using Files files = new((name, text ?? ""));
        Content content = RealGame.With(files);
        // Null and "" are different rows: null deletes the file after the content was made with
        // it, while "" leaves an empty file in place.
        if (text is null)
        {
            File.Delete(Path.Combine(files.Folder, name));
        }

        World world = BonusGames.Open(stage, content);
        // One slip is expected, so an error that is told twice fails here too.
        Assert.Single(world.Slips!);
        world.Slips!.Clear();
        Assert.Contains("missing or damaged", world.Find<MessagePopup>()!.messageText!.Text);
        world.Click("ButtonOK");
        Assert.NotNull(world.Find<BonusMap>());
    }
}
