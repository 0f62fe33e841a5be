/*
 * Tests the cannon defence first as bare rules, where a text of waves and moves is played state by
 * state, and then as a running level, where cannons are dragged with a finger. The rule tests
 * build their stage with DefenseRecipe; the level tests go through Open, which makes a small scene
 * and starts a world on it. The solver is tied to the rules at the end: a way it finds is given to
 * DefenseGameRules to be judged.
 */
using Platform.Input;
using Platform.Scene;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

public class DefenseGameTests
{
    /// <summary>The waves are rows of lives, with + for a keg, - for a bucket and * for a mirror. A move is "add", "charge" or "from>to", where
    /// R is the reserve and L the laser slot. What comes out: the cannons as place:attack (! is a laser), and the enemies as column/row:life.</summary>
    [Theory]
    [InlineData("3 . ., 1 . .", "R>0 add", "0:1 R:1 | 0/1:1 0/2:1")] // only the nearest is hit, and nothing fires from the reserve
    [InlineData("5 . .", "R>0 add R>0", "0:2 | 0/0:1")]
    [InlineData("1 . ., 1 . .", "R>1 add R>1 1>0", "0:2 | 0/0:1")] // what a shot has to spare is lost
    [InlineData("1 . .", "add", "refused")]
    [InlineData("9 . .", "R>0 0>0", "refused")]
    [InlineData("9 . .", "R>0 charge charge L>0", "refused")]
    [InlineData("9 . .", "charge charge charge", "refused")]
    [InlineData("9 . .", "charge R>1 charge", "1:1 L:1! | 0/0:9")] // a charge keeps
    [InlineData("2 . ., 2 . ., 1 2 .", "charge charge L>0", "R:1 0:1! | 0/0:1 0/1:1 1/2:2")]
    [InlineData("2+ 9 .", "R>0", "0:1 | 0/2:1 1/2:9")]
    [InlineData("1+ 9 .", "R>0", "0:2 | 1/2:9")]
    [InlineData("1- 9 .", "R>0 add", "R:1 | 1/1:9")]
    [InlineData("1* . ., . 9 .", "R>1 add R>1 1>0", "0:1 | 1/0:6")] // a mirror returns only what it has taken
    [InlineData("3* . .", "R>0", "| 0/2:2")]
    [InlineData("1- . ., 1+ . ., 2 . .", "charge charge L>0", "R:1 0:1! | 0/2:1")] // the beam keeps the strength it was fired with
    [InlineData("1+ . ., 2 . .", "charge charge L>0", "R:1 0:2! | 0/1:1")]
    [InlineData("4 . .", "R>0 add R>1 add", "won")]
    [InlineData("5 . .", "R>0 add R>1 add", "lost")]
    [InlineData("1 . ., . . ., . 1 .", "R>0", "0:1 |")] // a calm is no victory
    public void A_turn_is_a_move_the_shots_and_a_step(string waves, string moves, string expected)
    {
        DefenseGameRules rules = new(DefenseRecipe.Drawn(4, DefenseRecipe.Guns.Both, waves.Split(", ")).Make());
        DefenseGameState state = rules.Start();
        // The index less 2 is the slot number: L is -2, R is -1, and 0 to 2 are the columns. The
        // result adds the 2 again to get back to the letter.
        const string Places = "LR012";
        foreach (string word in moves.Split(' '))
        {
            // The two words must be tried first, since the last branch reads the first and third
            // letter of whatever is left as places.
            DefenseGameMove move = word == "add" ? DefenseGameMove.Add
                : word == "charge" ? DefenseGameMove.Charge : new(Places.IndexOf(word[0]) - 2, Places.IndexOf(word[2]) - 2);
            // The first refused move ends the case, and the moves after it are not played. A row
            // that expects "refused" but is allowed to the end fails below, because no state is
            // written that way.
            if (!rules.Allows(state, move))
            {
                Assert.Equal("refused", expected);
                return;
            }

            // One call is a whole turn. With "4 . ." and R>0 add R>1 add, the cannon in column 0
            // hits for 1 in each of the four turns and the enemy is gone; with 5 it has 1 life
            // left and gets through.
            state = rules.Play(state, move);
        }

        // Only an undecided game is written out. Cannons without attack are left out, and the row
        // of an enemy falls by one each turn: the 5 in "5 . ." is in row 0 after three.
        Assert.Equal(expected, rules.IsWon(state) ? "won" : rules.IsLost(state) ? "lost" : string.Join(' ', [
            .. state.players.Where(cannon => cannon.attack > 0)
                .Select(cannon => $"{Places[cannon.pos + 2]}:{cannon.attack}{(cannon.type == DefenseGamePlayerData.Type.Laser ? "!" : "")}"),
            "|", .. state.enemies.Select(enemy => $"{enemy.line}/{rules.RowOf(enemy)}:{enemy.life}")]));
    }

    [Fact]
    public void The_waves_of_a_level_grow_every_third_turn_and_end_with_the_last_enemy()
    {
        List<DefenseGameEnemyData> enemies = Open("", isStar: false).Find<DefenseGameController>()!.StageData.enemies;
        Assert.Equal(20, enemies.Count);
        // Groups come in the order in which their turns first appear, so this also needs the waves
        // to be listed by turn. The lives of a whole wave are added up, however many enemies share
        // them.
        Assert.Equal([1, 1, 1, 2, 2, 2, 3], enemies.GroupBy(enemy => enemy.turn).Select(wave => wave.Sum(enemy => enemy.life)).Take(7));
        // No two enemies may enter in the same turn and line, as they would stand on one another.
        Assert.Distinct(enemies.Select(enemy => (enemy.turn, enemy.line)));
    }

    /// <summary>
    /// A star with 99 lives cannot be shot down in time, so the third row plays for the plain win
    /// and must get it although the star is in the level.
    /// </summary>
    [Theory]
    [InlineData("", false, Outcome.Won)]
    [InlineData("", true, Outcome.Star)]
    [InlineData("""StarTurn="1" StarLife="99" """, true, Outcome.Won)] // the star escapes, and the game goes on
    public void A_level_is_won_or_gives_its_star(string settings, bool isStar, Outcome expected)
    {
        World world = Open(settings, isStar);
        DefenseGameController game = world.Find<DefenseGameController>()!;
        // The moves are worked out from the stage data of this very level, and the flag says
        // whether they must also bring down the star.
        Assert.Equal(expected, world.Play([.. DefenseStageMaker.MovesFor(game.StageData, expected == Outcome.Star), "wait 3"]));
        // The Kraken may be seen only when the star was won, not merely because the level has one.
        Assert.Equal(expected == Outcome.Star, game.Kraken!.Object.Active);
    }

    [Fact]
    public void A_level_is_lost_when_an_enemy_gets_through()
    {
        World world = Open("""addEnemyNum="5" maxEnemyLife="1" """, isStar: false);
        Assert.Equal(Outcome.Lost, world.Play(
            "drag Cannon{line=-1} to Slot{line=0}", "tap Add", "drag Cannon{line=-1} to Slot{line=0}", "tap Add", "drag Cannon{line=-1} to Slot{line=0}"));
    }

    [Fact]
    public void A_pause_is_no_drop()
    {
        World world = Open("", isStar: false);
        DefenseGameController game = world.Find<DefenseGameController>()!;
        // The device takes screen points, so the places of cannon and slot are converted by the
        // camera.
        world.Device.Press(1, world.Camera.WorldToScreen(game.players[0].Transform.Position));
        world.Run(2);
        world.Device.Move(1, world.Camera.WorldToScreen(game.playerGrids[2].Transform.Position));
        world.Run(2);
        // Without this check the test would also pass if the drag had never begun.
        Assert.True(game.players[0].IsDragging);
        world.Find<Level>()!.Pause();
        // The finger is over slot 2 when the pause comes, yet the cannon must be in the reserve
        // again and no turn may be running.
        Assert.Equal((false, DefenseGamePlayerData.ReserveSlot), (game.IsPlayingAction, game.players[0].line));
    }

    [Theory]
    [InlineData("2 . ., . 1* ., . . 1+, 1- . .", true)]
    [InlineData("9 . .", false)]
    public void The_solver_finds_a_way_that_the_game_accepts(string waves, bool canBeWon)
    {
        DefenseGameStageData stage = DefenseRecipe.Drawn(4, DefenseRecipe.Guns.Both, waves.Split(", ")).Make();
        DefenseGameSolver solver = new();
        Assert.Equal(canBeWon, solver.Solve(stage));
        stage.solution = solver.finalStates;
        // A found way is put into the stage and must hold under the rules. Where there is none,
        // the search has to give up after fewer than 100 closed states.
        Assert.True(canBeWon ? new DefenseGameRules(stage).IsSound() : solver.closeList.Count < 100);
    }

    /// <summary>
    /// The settings are pasted into the controller's tag, so they must be written as attributes; an
    /// empty text keeps its defaults. The world is started and run for two frames before it is
    /// handed out, so the controller can be used at once.
    /// </summary>
    private static World Open(string settings, bool isStar)
    {
        using Files files = new(("Lanes.scene", $"""<object><Level/><object use="DefenseGame"><DefenseGameController {settings}/></object></object>"""));
        Playthrough run = new("Lanes", "", isStar ? Outcome.Star : Outcome.Open, []);
        World world = Studio.Stage.Make(RealGame.With(files), run);
        run.Start(world);
        world.Run(2);
        return world;
    }
}
