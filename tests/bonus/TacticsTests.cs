/*
 * Checks the tactics game in three ways: by playing its scene, by asking its solver, and by making
 * a stage again. The scene tests open a World at a stage, play drags and taps, and compare the
 * board as Seen writes it. The solver is held against a plain search over all moves; Blows and
 * WithoutIdleBlows bring both results into one form first. Drops are refused while a blow is
 * running, so rows that need a second move wait before it.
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

public class TacticsTests
{
    /// <summary>
    /// Waits until the blow is over, so that the next command meets a board that takes it.
    /// </summary>
    private const string Rest = "wait Board.IsAttacking=false";

    public static TheoryData<int> Stages => BonusGames.StagesOf(BonusGame.Tactics);

    [Theory, MemberData(nameof(Stages))]
    public void TheStoredSolutionWinsAndIsTheOnlyOne(int stage)
    {
        BonusGames.Win(BonusGame.Tactics, stage);
        // The solver is asked for up to two solutions, as a second one is enough to make Single
        // fail.
        List<TacticsGameState> solution = Assert.Single(TacticsSolver.Solve(TacticsGameStageData.Read(RealGame.Tiny, stage), 2));
        // A friend who is still in hand at the end would not be needed for the win.
        Assert.All(solution[^1].players, player => Assert.True(player.IsDown));
    }

    /// <summary>A hole, a rock, a cleared tile, strength, and the call-back.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(12)]
    [InlineData(21)]
    [InlineData(27)]
    [InlineData(49)]
    public void TheHintWinsAfterAWrongMove(int stage)
    {
        World world = BonusGames.Open($"Tactics{stage}");
        Assert.Equal(Outcome.Open, world.Play("drag Abel to Board[0 0]", Rest, "tap Undo", "tap Redo"));
        // Turn 1 shows that the redo has put the wrong move back, so the hint starts from a spoilt
        // board and not from the first one.
        Assert.Equal(1, world.Find<BonusTacticsGame>()!.State.turn);
        Assert.Equal(Outcome.Won, world.FollowHint());
    }

    /// <summary>The board is ".1.1. 1.2.1 .1.1.". The result is what is seen on it, and whether Charlotte counts as understood.</summary>
    [Theory]
    [InlineData("drag Abel to Board[1 1]; wait 2; drag Charlotte to Board[1 1]", "...1. .C1.1 ...1. used")]
    [InlineData("drag Abel to Board[1 1]; wait 2; drag Charlotte to Board[1 1]; wait 2; tap Undo", "...1. .A1.1 ...1. used")]
    [InlineData("drag Abel to Board[1 1]; wait 2; tap Undo", ".1.1. 1.2.1 .1.1.")]
    [InlineData("drag Abel to Board[1 1]; wait 2; drag Charlotte to Board[1 1]; tap Undo", "...1. .C1.1 ...1. used")] // no undo during a move
    [InlineData("drag Charlotte to Board[0 0]", ".1.1. 1.2.1 C1.1.")]
    [InlineData("drag Charlotte to Board[2 1]", ".1.1. 1.2.1 .1.1.")]
    [InlineData("tap Hint; tap Buy; tap SolveNext; tap SolveNext; tap SolveClose", "...1. .C1.1 ...1.")] // steps that are cut short
    [InlineData("tap Hint; tap Buy; tap SolveNext; tap SolveNext; tap SolvePrev", "...1. .A1.1 ...1.")]
    public void CharlotteTakesTheTileOfAFriend(string moves, string expected)
    {
        World world = BonusGames.Open("Tactics49");
        world.Play(moves.Split("; "));
        // The rows with the hint end without "used": when the solution shows Charlotte's move, the
        // player has not made it, and the flag must stay unset.
        Assert.Equal(expected, Seen(world) + (GetFlag(PLAYERPREF_BONUSGAME_TACTICS_PRINCESS_USED) ? " used" : ""));
    }

    [Theory]
    [InlineData(1, "wait 1", true)]
    [InlineData(1, "tap Hint; tap Buy", false)]
    [InlineData(2, "wait 1", false)]
    [InlineData(49, "drag Abel to Board[1 1]; wait 2", true)]
    [InlineData(49, "drag Abel to Board[1 1]; wait 2; drag Charlotte to Board[1 1]; wait 2", false)]
    [InlineData(49, "drag Charlotte to Board[0 0]; wait 2", false)]
    public void TheHandShowsOnlyTheFirstDragAndTheFirstCallBack(int stage, string moves, bool isShown)
    {
        World world = BonusGames.Open($"Tactics{stage}");
        world.Play(moves.Split("; "));
        Assert.Equal(isShown, world.Find<TacticsGuide>()!.hand.Object.Active);
    }

    [Fact]
    public void NeitherAPauseNorADropDuringABlowMakesAMove()
    {
        World world = BonusGames.Open("Tactics49");
        BonusTacticsGame game = world.Find<BonusTacticsGame>()!;
        // Fingers work in pixels and units in world points, so both ends of the drag go through
        // the camera.
        Vector2 PixelOf(Vector3 point) => world.Camera.WorldToScreen(point);
        void Carry(TacticsUnit unit, Action end)
        {
            Vector2 tile = PixelOf(game.GridPosToWorldPos(new Cell(1, 1)));
            // The end action runs between the move and the release, while the unit is still held.
            // Each step gets two frames of its own, so that press, move and release do not fall
            // into one.
            Action[] steps =
                [() => world.Device.Press(1, PixelOf(unit.Transform.Position)), () => world.Device.Move(1, tile), end, () => world.Device.Release(1, tile)];
            Array.ForEach(steps, step =>
            {
                step();
                world.Run(2);
            });
        }

        world.RunSeconds(1);
        // The finger is lifted during the pause. After the resume the board has to be as it was.
        Carry(game.units[0], game.level.Pause);
        game.level.Resume();
        Assert.Equal(".1.1. 1.2.1 .1.1.", Seen(world));
        Carry(game.units[0], () => { });
        // The second friend is picked up while the first one's blow is running. The assertion
        // shows that he really is held, so the unchanged board comes from the refused drop and not
        // from a missed press.
        Carry(game.units[1], () => Assert.True(game.units[1].IsDragging));
        world.RunSeconds(2);
        Assert.Equal("...1. .A1.1 ...1.", Seen(world));
    }

    [Theory]
    [InlineData("\"id\":1", "\"id\":7")] // no such foe
    [InlineData("\"id\":1", "\"id\":2")] // the solution does not win
    [InlineData("\"type\":1", "\"type\":9")]
    [InlineData("\"size\":{\"x\":3", "\"size\":{\"x\":2")]
    [InlineData("\"turn\":1,", "\"turn\":5,")]
    public void AStageThatCannotBePlayedIsRefused(string sound, string damaged)
    {
        using Files files = new(("tacticsGameLevel1.json", RealGame.Tiny.Text(TACTICSGAME_FILE_PATH + 1, ".json")!.Replace(sound, damaged)));
        World world = BonusGames.Open("Tactics1", RealGame.With(files));
        // One slip must tell of the damage, and the player has to see a message as well.
        Assert.Contains("damaged", Assert.Single(world.Slips!));
        Assert.NotNull(world.Find<MessagePopup>());
    }

    /// <summary>The solver must find exactly what trying every move in every order finds.</summary>
    [Theory]
    [InlineData("Abel Patrick Gordon")]
    [InlineData("Simon Pepe*2 Gordon")]
    [InlineData("Abel Patrick Charlotte")]
    public void TheSolverAgreesWithTryingEverything(string friends)
    {
        for (int seed = 0; seed < 8; seed++)
        {
            TacticsGameStageData stage = TacticsDraft.Begin(new TacticsRecipe(0, friends, "4x3", "#", 0, 0, 0, 0), new(seed)).CreateStage();
            // The seed chooses the draft and also the tile of an additional foe, so the stage
            // needs at least eight floors.
            stage.enemies.Add(TacticsEnemyData.Fresh(stage.CreateRules().Floors[seed], 1));
            // The rules are made again here, from the stage with the added foe.
            TacticsRules rules = stage.CreateRules();
            // Goes on from the last state with every friend on every floor that the rules allow. A
            // won state gives its blows as one text, and a state without a move that is not won
            // gives nothing.
            IEnumerable<string> Wins(List<TacticsGameState> states) => states[^1].IsWon ? [Blows(states)]
                : from player in Enumerable.Range(0, stage.players.Count)
                  from floor in rules.Floors
                  where rules.CanPut(states[^1], player, floor)
                  from win in Wins([.. states, rules.Put(states[^1], player, floor)])
                  select win;

            // The same moves in another order give the same text, hence Distinct. Wins with
            // needless moves are dropped on both sides before the comparison.
            Assert.Equal(WithoutIdleBlows([.. Wins([stage.CreateStart()]).Distinct()]),
                WithoutIdleBlows(TacticsSolver.Solve(stage, int.MaxValue).ConvertAll(Blows)));
        }
    }

    /// <summary>
    /// The whole text is compared, so making stage 10 has to give the same result on every run.
    /// </summary>
    [Fact]
    public void TheStudioMakesAStageAgainAsItIsStored() => Assert.Equal(
        RealGame.Tiny.Text(TACTICSGAME_FILE_PATH + 10, ".json"), StageMaker.Of(BonusGame.Tactics).Make(RealGame.Tiny, 10).Files.Single().Text);

    /// <summary>
    /// The first state is the start and has no mover, so it is skipped. Princess moves are left out
    /// and the rest is sorted, so the text tells who struck from where but not in which order.
    /// </summary>
    private static string Blows(List<TacticsGameState> states) => string.Join(';', states.Skip(1).Select(step => step.players[step.LastMover])
        .Where(move => !move.IsPrincess).Select(move => $"{move.type} {move.pos.X} {move.pos.Y}").Order());

    /// <summary>
    /// Drops a win if all moves of another win are found in it: of "a;b" and "a;b;c" the first
    /// stays. The result is sorted, as the two searches may find the wins in different orders.
    /// </summary>
    private static IEnumerable<string> WithoutIdleBlows(List<string> wins) =>
        wins.Where(win => !wins.Exists(other => other != win && !other.Split(';').Except(win.Split(';')).Any())).Order();

    /// <summary>The board as its figures show it.</summary>
    private static string Seen(World world)
    {
        BonusTacticsGame game = world.Find<BonusTacticsGame>()!;
        // Figures are read from where they stand on the screen and not from the state. A figure
        // hides a foe on its tile, a living foe shows its HP, and the upper row comes first, so
        // Board[0 0] opens the last group.
        return Stage.Rows(game.Size.X, game.Size.Y, tile =>
            game.units.Find(unit => game.WorldPosToGridPos(unit.Transform.Position) == tile)?.Object.Name[..1]
            ?? (world.FindAll<TacticsEnemy>().Find(foe => foe.pos == tile && !foe.IsDead) is { } foe ? $"{foe.HP}" : "."));
    }
}
