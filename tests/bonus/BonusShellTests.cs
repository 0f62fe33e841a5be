/*
 * Tests what the bonus games share, such as undo, hint, next stage, music, leaving and damaged
 * files, with CountingGame in place of the real boards. The scenes written here replace those of
 * the real games, so each kind of game runs the same counter inside the real menu and controller.
 * One and Thirty add to the count; from 0, Thirty wins at once, while One followed by Thirty
 * overshoots to 31 and loses.
 */
using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Xunit;
using static Tamsel.Common;

namespace Tests;

public sealed class BonusShellTests : IDisposable
{
    /// <summary>
    /// Four steps from 0 to 30, hence "1/4" to "4/4" in the hint. The text is also the exact output
    /// expected of StageFile.ToJson, so order and spacing matter.
    /// </summary>
    private const string Counts = """{"size":{"x":1,"y":2},"way":3,"solution":[0,10,20,30]}""";

    /// <summary>
    /// One scene for each BonusGame under its template name, with the same counter inside; only
    /// Labyrinth keeps seen steps. Of the stages, just those the tests visit have a file. Stage 2
    /// has none, so a test that needs it writes counts2.json itself.
    /// </summary>
    private readonly Files files = new([
        .. Enum.GetValues<BonusGame>().Select(game => ($"{BonusGameController.TemplateOf(game)}.scene", $"""
            <object use="BonusGameLevel">
              <BonusGameLevel type="{game}"/>
              <object name="Counter"><Canvas/>
                <CountingGame level="#{BonusGameController.TemplateOf(game)}" keepsSeenSteps="{(game == BonusGame.Labyrinth ? "true" : "false")}"/>
                <object name="One" sprite="Ui/RoundButton" at="-200 0"><Button click="#Counter.Add(1)"/></object>
                <object name="Thirty" sprite="Ui/RoundButton"><Button click="#Counter.Add(30)"/></object>
              </object>
            </object>
            """)),
        .. "1 5 6 12 40 70 80 199 200".Split(' ').Select(stage => ($"counts{stage}.json", Counts))]);

    public void Dispose() => files.Dispose();

    /// <summary>
    /// Expected is the count, then the hint's step, the usable buttons, "hand" and "locked". In the
    /// Labyrinth case the hint goes 0, 10, 20 and back to 10; since seen steps are kept, Redo after
    /// closing still reaches 20. In the case with two Retries a single Undo brings back 1, so the
    /// second Retry, made at 0, adds no step.
    /// </summary>
    [Theory]
    [InlineData("WaterSort1", "tap One; tap One; tap Undo", "1 undo redo")]
    [InlineData("WaterSort1", "tap One; tap One; tap Undo; tap Undo; tap Redo; tap Redo", "2 undo")]
    [InlineData("WaterSort1", "tap One; tap One; tap Undo; tap Undo; tap One", "1 undo")]
    [InlineData("WaterSort1", "tap One; hold 0 5; tap Undo; tap Hint; release", "1 undo")]
    [InlineData("WaterSort1", "tap One; tap Hint; back", "1 undo")]
    [InlineData("WaterSort1", "tap One; tap Hint; tap Buy", "0 1/4 next locked")]
    [InlineData("WaterSort1", "tap Hint; tap Buy; tap SolveClose; tap Hint; tap SolveNext", "10 2/4 prev next locked")]
    [InlineData("Defense1", "tap Hint; tap SolveNext; tap SolveNext; tap SolveNext; tap SolvePrev", "20 3/4 prev next locked")]
    [InlineData("Defense1", "tap One; tap One; tap Undo; tap Hint; tap SolveClose", "1 undo redo")]
    [InlineData("Defense1", "tap One; tap Hint; tap SolveNext; tap SolveNext; tap SolvePrev; back", "10 undo")]
    [InlineData("Defense1", "tap One; tap Hint; tap SolveNext; tap SolveNext; tap SolveClose; tap Undo", "10 undo redo")]
    [InlineData("Labyrinth1", "tap Hint; tap Buy; tap SolveNext; tap SolveNext; tap SolvePrev; tap SolveClose; tap Redo", "20 undo")]
    [InlineData("Tactics1", "tap Retry; wait 1", "0")]
    [InlineData("Tactics1", "tap One; tap Retry; wait 1; tap Retry; wait 1; tap Undo", "1 undo redo")]
    [InlineData("Tactics1", "tap One; tap Thirty", "0 undo hand")]
    public void TheBottomRowWalksThroughThePlayAndTheSolution(string stage, string moves, string expected)
    {
        World world = Open(stage);
        // After a loss the stage loads again by itself; the expected text describes the new
        // attempt.
        if (world.Play(moves.Split("; ")) == Outcome.Lost)
        {
            world.RunSeconds(2);
        }

        BonusGameMenu menu = world.Find<BonusGameMenu>()!;
        (string Word, Platform.UI.Button Button)[] buttons =
            [("undo", menu.buttonUndo), ("redo", menu.buttonRedo), ("prev", menu.solveControllerPrevButton), ("next", menu.solveControllerNextButton)];
        // A button is named only if it can be pressed and is visible, so a greyed one and a hidden
        // one look the same here.
        Assert.Equal(expected, $"{world.Find<CountingGame>()!.Count}" + (menu.solveController.Active ? $" {menu.solveControllerText.Text}" : "")
            + string.Concat(buttons.Where(each => each.Button is { Interactable: true, Object.ActiveInScene: true }).Select(each => $" {each.Word}"))
            + (menu.undoPointer.Active ? " hand" : "") + (menu.level.disableInput ? " locked" : ""));
        // Whatever the moves did to the clock, game time must run at normal speed in the end.
        Assert.Equal(1, world.TimeScale);
    }

    [Fact]
    public void TheButtonsWaitForAMoveThatIsStillShown()
    {
        World world = Open("Defense1");
        world.Play("tap One");
        CountingGame game = world.Find<CountingGame>()!;
        game.IsBusy = true;
        // While the game is busy both taps must be ignored: Undo would take the count back to 0.
        // Once it is free, the hint works again.
        world.Play("tap Undo", "tap Hint");
        Assert.Equal(1, game.Count);
        game.IsBusy = false;
        Assert.Equal(Outcome.Won, world.FollowHint());
    }

    [Theory]
    [InlineData("WaterSort199", 199, "Stage 200", 200)]
    [InlineData("Tactics5", 12, "Stage 6", 12)]
    public void NextOpensTheFollowingStageAndProgressOnlyRises(string stage, int reached, string label, int stored)
    {
        World world = Open(stage);
        BonusGame game = User.Instance.SelectedBonusGame;
        // Progress is set apart from the stage being played. Winning 199 raises it from 199 to
        // 200, but winning 5 with 12 already reached must leave it at 12.
        User.Instance.SetBonusGameLevel(game, reached);
        Assert.Equal(Outcome.Won, world.Play("tap Thirty"));
        world.Click("Next");
        Assert.Equal((label, stored), (world.Find<BonusGameController>()!.textLevel.Text, User.Instance.BonusGameLevel(game)));
        // Reaching stage 200 is not yet finishing it.
        Assert.False(User.Instance.IsBonusGameComplete(game));
    }

    [Fact]
    public void ClicksTooManyOnTheArrowOfTheHintLeaveTheVictory()
    {
        World world = Open("Defense5");
        // The place is noted before the win, and the clicks go there whatever lies under it by
        // then, as those of an impatient player would.
        Vector2 arrow = world.Find<BonusGameMenu>()!.solveControllerNextButton.Transform.Position.AsVector2();
        Assert.Equal(Outcome.Won, world.FollowHint());
        for (int i = 0; i < 6; i++)
        {
            world.RunSeconds(0.5f);
            world.Click(arrow);
        }

        Assert.Equal("Stage 5", world.Find<BonusGameController>()!.textLevel.Text);
    }

    [Theory]
    [InlineData("WaterSort200", "LEVEL 200")]
    [InlineData("Defense40", "LEVEL 40")]
    [InlineData("Tactics80", "LEVEL 80")]
    [InlineData("Labyrinth70", "LEVEL 70")]
    public void TheLastStageLeadsOverTheFinalScreenToAStallWithAMedal(string stage, string label)
    {
        World world = Open(stage);
        BonusGame game = User.Instance.SelectedBonusGame;
        world.Play("tap Thirty");
        world.Click("Next");
        // The last stage has no successor, so Next leads to the final screen. From there Done
        // leads to the fair, where exactly one stall, that of this game, may wear a medal.
        BonusGameWaterSortComplete end = world.Find<BonusGameWaterSortComplete>()!;
        Assert.Equal((game, label), (end.type, end.textLevel.Text));
        world.Click("Done");
        Assert.Equal(game, Assert.Single(world.FindAll<StageChipBonusGame>(), stall => stall.medal.Active).type);
    }

    [Theory]
    [InlineData("tap Tactics", "Stage 12")]
    [InlineData("tap Tactics/List; tap Ticket{level=5}", "Stage 5")]
    [InlineData("tap Tactics/List; back; tap Defense", "Stage 1")]
    public void EscapeLeadsToTheFairAndAStallBackIntoAGame(string moves, string label)
    {
        World world = Open("Tactics12");
        // The second of waiting lets the fair appear before a stall is tapped. A stall resumes the
        // stage reached, 12 here, while a ticket opens the stage chosen.
        world.Play(["back", "wait 1", .. moves.Split("; ")]);
        Assert.Equal(label, world.Find<BonusGameController>()!.textLevel.Text);
        // Winning proves that the game entered again takes input, not just that its label is
        // right.
        Assert.Equal(Outcome.Won, world.Play("tap Thirty"));
    }

    [Fact]
    public void LeavingUnderTheFailureBannerIsNotOvertakenByTheNewAttempt()
    {
        World world = Open("Tactics1");
        world.Play("tap One", "tap Thirty");
        // Short enough that the failure is still being shown and the new attempt has not begun.
        // Leaving must win over that pending reload.
        world.RunSeconds(0.4f);
        world.Click("Leave");
        Assert.NotNull(world.Find<BonusMap>());
    }

    [Fact]
    public void AnOpenHintKeepsNobodyFromLeaving()
    {
        World world = Open("Defense1");
        world.Play("tap Hint", "tap SolveNext");
        int frames = world.FrameCount;
        GameManager.Instance.TakeLeave();
        // Leaving may take one frame and no more, so an open hint must not make it wait.
        Assert.Equal(frames + 1, world.FrameCount);
    }

    [Fact]
    public void ProgressHintAndMusicOutlastARestart()
    {
        // Each call is a fresh start of the game: a new world that shares just the preferences
        // file with the one before. No stage is named, so the saved progress decides which one
        // opens.
        World Start()
        {
            World world = new(RealGame.With(files)) { Preferences = new Preferences(Path.Combine(files.Folder, "preferences.txt")) };
            world.Add(world.Content.Load("Framework"));
            world.Add(world.Content.Load(BonusGameController.SceneName));
            world.Run(1);
            return world;
        }

        // Winning stage 1 leads to stage 2, which needs a file in both runs.
        File.WriteAllText(Path.Combine(files.Folder, "counts2.json"), Counts);
        World evening = Start();
        evening.Play("tap Thirty");
        evening.Click("Next");
        Assert.Equal("20", evening.Find<BonusGameLevel>()!.textHintPrice.Text);
        evening.Play("tap NextTrack", "tap Hint", "tap Buy");
        // The second world reads the file from disk, so without saving it would know nothing of
        // this evening.
        evening.Preferences.Save();

        BonusGameLevel level = Start().Find<BonusGameLevel>()!;
        Assert.Equal((2, true, 12), (level.Stage, level.textHintCheckmark.Active, SoundManager.Instance.CurrentBGMIndex));
    }

    [Fact]
    public void TheMusicBoxGoesRoundAndMendsAChoiceThatIsGone()
    {
        // Gives the track playing and the stored choice, which is a position in the box and not a
        // track number; -1 would mean that none is stored. The expected pairs show positions 0, 1
        // and 2 playing 15, 12 and 3.
        World world = Open("Tactics1");
        (int, int) Playing() => (SoundManager.Instance.CurrentBGMIndex, GetFlag(PLAYERPREF_BONUSGAME_TACTICS_BGM_INDEX, -1));
        // Back from the first position goes round to the last, and Retry must not change the
        // music.
        world.Play("tap PrevTrack", "tap Retry");
        Assert.Equal((3, 2), Playing());
        world.Play("tap NextTrack", "tap NextTrack");
        Assert.Equal((12, 1), Playing());
        // The box has no position 7, so the next start falls back to 0 and stores that.
        SetFlag(PLAYERPREF_BONUSGAME_TACTICS_BGM_INDEX, 7);
        world.Play("tap Retry");
        Assert.Equal((15, 0), Playing());
    }

    /// <summary>
    /// Null leaves the file missing. The others are empty, cut off or lack steps; [5] breaks the
    /// rule that a solution starts at 0, and in the last one the steps are sound but 9 is no
    /// direction.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"solution":[0,10""")]
    [InlineData("""{"solution":null}""")]
    [InlineData("""{"solution":[]}""")]
    [InlineData("""{"solution":[5]}""")]
    [InlineData("""{"way":9,"solution":[0,1]}""")]
    public void ADamagedStageIsToldAndLeadsBack(string? text)
    {
        if (text is not null)
        {
            File.WriteAllText(Path.Combine(files.Folder, "counts2.json"), text);
        }

        World world = Open("Tactics2");
        Assert.Contains("counts2", Assert.Single(world.Slips!));
        world.Slips!.Clear();
        Assert.Contains("missing or damaged", world.Find<MessagePopup>()!.messageText!.Text);
        // No level may remain in the scene without its stage, and confirming the message leads to
        // the fair.
        Assert.Null(world.Find<BonusGameLevel>());
        world.Click("ButtonOK");
        Assert.NotNull(world.Find<BonusMap>());
    }

    /// <summary>
    /// Size and way keep their defaults, which give the 1 and 2 and, for Left, the 3 of the
    /// expected text.
    /// </summary>
    [Fact]
    public void AStageIsWrittenAsItsFields() => Assert.Equal(Counts, StageFile.ToJson(new CountingGame.Counts { solution = [0, 10, 20, 30] }));

    private World Open(string stage) => BonusGames.Open(stage, RealGame.With(files));
}
