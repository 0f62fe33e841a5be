/*
 * Plays the Defense bonus game through its real scenes with scripted drags and taps, then compares
 * what the screen shows with a short line of text. Patiently turns the shorthand of the cases into
 * commands that wait for the game, Seen reads the board back, and SlotOf finds the place that
 * belongs to a line number. Other tests follow the hint and the guiding hand, lose a stage, damage
 * a stage file, and hold the search and the stage maker against the stored stages.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Quorvik.UI;
using Studio;
using Tamsel;
using Xunit;
using static Tamsel.Common;

namespace Tests;

public class BonusDefenseTests
{
    public static TheoryData<int> Stages => BonusGames.StagesOf(BonusGame.Defense);

    [Theory, MemberData(nameof(Stages))]
    public void TheStoredSolutionWins(int stage) => BonusGames.Win(BonusGame.Defense, stage);

    /// <summary>"a>b" drags the cannon of a column or slot to a column. What is seen afterwards: the turn, the cannons as place:attack, the
    /// enemies as column/row:life, the buttons, the charge and the row under the final line.</summary>
    [Theory]
    [InlineData(3, "-1>1; tap Add; -1>1", "4/9 1:2 | 1/0:1 | Add")]
    [InlineData(3, "-1>1; tap Add; -1>1; tap Undo", "3/9 1:1 -1:1 | 1/1:3 |")]
    [InlineData(3, "-1>1; tap Undo; tap Redo", "2/9 1:1 | 1/2:4 | Add")]
    [InlineData(3, "-1>1; 1>1; drag Cannon{line=1} to 0 -9", "2/9 1:1 | 1/2:4 | Add")] // refused drops cost no turn
    [InlineData(3, "drag Cannon{line=-1} to 1.7 -5.6", "2/9 2:1 | 1/2:5 | Add")] // the nearer of two slots
    [InlineData(3, "drag Cannon{line=-1} to Slot{line=1}; drag Cannon{line=1} left 3", "2/9 1:1 | 1/2:4 | Add", true)] // dropped too early
    [InlineData(1, "-1>1; tap Add; -1>0", "4/7 1:1 0:1 | 0/2:1 | Add line 2")]
    [InlineData(1, "-1>1; tap Add; -1>0; tap Undo", "3/7 1:1 -1:1 | 0/3:2 | line 3")]
    [InlineData(1, "-1>1; tap Add; tap Undo", "2/7 1:1 | 1/2:1 | Add")]
    [InlineData(9, "-1>1", "2/8 1:2 | 1/3:1 | Add")]
    [InlineData(14, "-1>1", "2/10 | | Add")]
    [InlineData(24, "-1>1", "2/12 | | Add")]
    [InlineData(19, "-2>1; tap Charge; tap Charge", "4/11 1:1 -2:1 | 1/1:1 1/2:2 1/3:3 1/4:4 |")]
    [InlineData(19, "-2>1; tap Charge; tap Charge; tap Undo", "3/11 1:1 | 1/2:2 1/3:3 1/4:4 | Charge 0.5")]
    [InlineData(29, "-1>0; tap Charge; tap Charge; -2>0", "4/9 0:1 -2:1 | 0/1:1 1/1:2 1/2:3 1/3:4 1/4:5 | Add line 4")] // cannon and laser do not merge
    [InlineData(3, "-1>0; tap Hint; tap SolveNext; tap SolveClose", "2/9 1:1 | 1/2:4 | Add")]
    public void TheBoardShowsThePosition(int stage, string moves, string expected, bool isHasty = false)
    {
        World world = BonusGames.Open($"Defense{stage}");
        BonusDefenseGame game = world.Find<BonusDefenseGame>()!;
        // A hasty case leaves out the waits, so its second drag arrives while the first move is
        // still being shown. The expected text is that of the first move alone: the drop changes
        // nothing.
        Assert.Equal(Outcome.Open, world.Play(isHasty ? moves.Split("; ") : Patiently(moves)));
        Assert.Equal(expected, string.Join(' ', Seen(game)));
        // Seen takes a cannon's place from its line number, so this checks that the cannon is also
        // drawn over that slot, to within 0.01.
        Assert.All(game.players, cannon => Assert.Equal(
            SlotOf(game, cannon.line).Transform.Position.X,
            cannon.Transform.Position.X, 0.01f));
        // Compares the game's own list with the scene, so that a beaten enemy can't stay behind as
        // an object, nor a listed one be without its object.
        Assert.Equal(game.enemies.Count, world.FindAll<DefenseGameEnemy>().Count);
    }

    [Theory]
    [InlineData(3, "-1>0; tap Add; tap Undo; tap Undo; tap Redo")]
    [InlineData(9, "-1>1")]
    [InlineData(14, "-1>1")]
    [InlineData(19, "-2>0; tap Charge")]
    [InlineData(24, "-1>1; tap Undo")]
    [InlineData(40, "tap Charge")]
    public void TheHintLeadsToTheVictory(int stage, string moves)
    {
        // The moves bring the board to some position other than the start, and the hint has to win
        // from there.
        World world = BonusGames.Open($"Defense{stage}");
        world.Play(Patiently(moves));
        Assert.Equal(Outcome.Won, world.FollowHint());
    }

    /// <summary>The places are those of the slots where the hand presses and where it lets go.</summary>
    [Theory]
    [InlineData(1, "-1>1", -1, -1)]
    [InlineData(2, "-1>0", 0, 1)]
    [InlineData(3, "-1>1; tap Add", -1, 1)]
    [InlineData(3, "-1>0; tap Undo", -1, 1)]
    [InlineData(19, "-2>1; tap Charge", -2, -2)]
    [InlineData(29, "-1>0", -2, -2)]
    [InlineData(3, "-1>0", null, null)]
    [InlineData(3, "tap Hint", null, null)]
    public void TheHandShowsANewMove(int stage, string moves, int? from, int? to)
    {
        World world = BonusGames.Open($"Defense{stage}");
        // Patiently waits before each move but not after the last, so one more wait lets the board
        // come to rest before the hand is looked at.
        world.Play([.. Patiently(moves), "wait Game.IsPlayingAction=false"]);
        DefenseGameGuide guide = world.Find<DefenseGameGuide>()!;
        // A null place in the case stands for a hidden hand.
        Assert.Equal(from is not null, guide.hand.Active);
        // The hand moves, so its path is gathered over 150 frames and searched afterwards for the
        // two slots.
        List<Vector3> way = [];
        for (int frame = 0; frame < 150; frame++)
        {
            world.Frame();
            way.Add(guide.Transform.Position);
        }

        // OfType drops the nulls, so the cases with a hidden hand have nothing to look for here.
        // With -1 and 1 the path must touch both the reserve and column 1; with -2 twice, just the
        // laser.
        Assert.All(new[] { from, to }.OfType<int>(), line => Assert.Contains(way, place => Vector3.Distance(place, SlotOf(guide.game, line).Transform.Position) < 0.01f));
    }

    [Fact]
    public void AnEnemyThatGetsThroughBeginsTheStageAgain()
    {
        World world = BonusGames.Open("Defense3");
        Assert.Equal(Outcome.Lost, world.Play(Patiently("-1>1; tap Add; -1>0; tap Add")));
        // Gives the failed stage time to start over. It then stands at turn 1 and the pointer to
        // Undo is shown in place of the guiding hand.
        world.RunSeconds(3);
        Assert.Equal(1, world.Find<BonusDefenseGame>()!.Turn);
        Assert.True(world.Find<BonusGameMenu>()!.undoPointer.Active);
        Assert.False(world.Find<DefenseGameGuide>()!.hand.Active);
    }

    [Theory]
    [InlineData("\"life\":2,\"line\":0", "\"life\":3,\"line\":0")] // the solution no longer fits
    [InlineData("\"size\":{\"x\":3", "\"size\":{\"x\":1")]
    [InlineData("\"solution\"", "\"answer\"")]
    public void ADamagedStageIsTold(string sound, string damaged)
    {
        string text = RealGame.Content.Text(DEFENSEGAME_FILE_PATH + 1, ".json")!;
        // Swaps the first occurrence in the real file. If the text isn't there, IndexOf gives -1
        // and Remove throws, so a changed stage format fails the case instead of testing an
        // undamaged file.
        int place = text.IndexOf(sound, StringComparison.Ordinal);
        using Files files = new(("defenseGameLevel1.json", text.Remove(place, sound.Length).Insert(place, damaged)));
        // The damaged file takes the place of the real one under the same name, while the rest of
        // the content stays real.
        World world = BonusGames.Open("Defense1", RealGame.With(files));
        world.Frame();
        // One slip, no more, and it has to name the file, so that the damage can be found; the
        // player gets a popup as well.
        Assert.Contains("defenseGameLevel1", Assert.Single(world.Slips!));
        Assert.NotNull(world.Find<MessagePopup>());
    }

    /// <summary>
    /// The filter refuses Charge and lets the other moves through. Stage 29 must then have no
    /// solution, which proves that a player can't pass it with the cannon alone.
    /// </summary>
    [Fact]
    public void TheFirstStageWithBothGunsIsLostWithoutALaser() => Assert.False(
        new DefenseSearch((_, move) => move != DefenseGameMove.Charge).Solve(new BonusDefenseLevelMaster(RealGame.Content).GetData(29).ReadStage(RealGame.Content)));

    /// <summary>
    /// Stage 17 is made again and compared with the stored file as text, so a change to the stage
    /// maker or to the way stages are written shows up here, even if the new stage could be played.
    /// </summary>
    [Fact]
    public void AStageComesAgainFromItsSeed() => Assert.Equal(
        RealGame.Content.Text(DEFENSEGAME_FILE_PATH + 17, ".json"), StageMaker.Of(BonusGame.Defense).Make(RealGame.Content, 17).Files[0].Text);

    /// <summary>
    /// Columns count from 0. -1 is the reserve where a new cannon waits, and any lower number, -2
    /// in the cases, is the laser.
    /// </summary>
    private static DefenseGameGrid SlotOf(BonusDefenseGame game, int line) =>
        line >= 0 ? game.playerGrids[line] : line == -1 ? game.playerReservePos : game.laserSpawner;

    /// <summary>
    /// "-1&gt;1" becomes a wait and then "drag Cannon{line=-1} to Slot{line=1}". A move that
    /// doesn't split into two parts at "&gt;" passes unchanged, such as "tap Add" or a drag to bare
    /// coordinates.
    /// </summary>
    private static IEnumerable<string> Patiently(string moves) => moves.Split("; ").SelectMany(move => new[]
    {
        "wait Game.IsPlayingAction=false",
        move.Split('>') is [var from, var to] ? $"drag Cannon{{line={from}}} to Slot{{line={to}}}" : move,
    });

    /// <summary>
    /// Numbers come from the labels on screen and rows from drawn positions, so a wrong display
    /// fails even when the state behind it is right. An empty group leaves its bars side by side,
    /// as in "2/10 | | Add".
    /// </summary>
    private static IEnumerable<string> Seen(BonusDefenseGame game)
    {
        // Turns a drawn height into a row, counted from the height of cell 0 in steps of the
        // scaled cell height. The 0.2 shifts the rounding for things drawn above their row's
        // point: 2.6 rows up gives 2.4 and so row 2, 2.8 gives 2.6 and so row 3.
        int RowAt(float y) => (int)MathF.Round((y - game.PosToPoint(default).Y) / (game.gridSize.Y * game.Transform.Scale.Y) - 0.2f);
        return
        [
            game.turnGauge.text.Text, .. game.players.Select(cannon => $"{cannon.line}:{cannon.text.Text}"), "|",
            .. game.enemies.Select(enemy => $"{enemy.pos.X}/{RowAt(enemy.Transform.Position.Y)}:{enemy.textLife.Text}"), "|",
            .. new[] { game.addButton, game.laserSpawner.button }.Where(button => button.Object.ActiveInScene).Select(button => button.Object.Name),
            .. game.laserSpawner.gauge.FillAmount == 0.5f ? ["0.5"] : Array.Empty<string>(),
            .. game.finalLine.Object.Active ? ["line", $"{RowAt(game.finalLine.Transform.Position.Y)}"] : Array.Empty<string>(),
        ];
    }
}
