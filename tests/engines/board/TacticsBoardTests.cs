/*
 * Checks a tactics board on two levels. The first test asks the rules alone which tiles a friend
 * can hit from a given tile, without any scene. The second plays a whole skirmish from a scene
 * held in memory: it drags friends onto tiles one after another, then compares the foes' hearts,
 * the friends left, Pepe's counter and the outcome.
 */
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class TacticsBoardTests
{
    /// <summary>
    /// In the data 1 and 2 are foes with that many hearts, -1 is a rock and -2 a hole. Rows run
    /// from the top, so the middle one is y 1, with foes at 1 1 and 4 1.
    /// </summary>
    private const string Scene = """
        <object>
          <Level/>
          <object name="Board" use="TacticsBoard">
            <TacticsBoard look="#Look" size="5 3" floorScale="0.9" floorOffsetY="2" floorSprites="TacticsTiles/Dungeon1"
                units="#Friends" enemyTemplates="#Foes">
              <data>
                .  1  .  .  .
                .  2 -2 -1  1
                .  1  .  .  .
              </data>
            </TacticsBoard>
          </object>
          <object name="Foes">
            <object name="Small" use="TacticsFoe"><part name="Figure" use="Crow" scale="0.6"/></object>
            <object name="Large" use="TacticsFoe"><part name="Figure" use="CrowBoss" scale="0.46"/></object>
          </object>
          <object name="Friends" at="0 -7">
            <object name="Abel" use="TacticsAbel" at="-4 0"><TacticsUnit/></object>
            <object name="Patrick" use="TacticsPatrick"><TacticsUnit attackPower="2"/></object>
            <object name="Pepe" use="TacticsPepe" at="4 0"><MultiAttackTacticsUnit numAttack="2" text="#Count"/>
              <object name="Tally"><Canvas world="true"/><object name="Count" size="60 40"><Label/></object></object>
            </object>
          </object>
        </object>
        """;

    /// <summary>The board is 5 x 5, with a hole at 1 2 and a rock at 2 3.</summary>
    [Theory]
    [InlineData("Abel", 2, 2, "..... ..... ...x. ..x.. .....")]
    [InlineData("Patrick", 3, 2, "..... ..... x.x.x ..... .....")]
    [InlineData("Patrick", 0, 3, "..... .x... ..... ..... .....")]
    [InlineData("Gordon", 3, 2, "..... ....x ..... ..x.x .....")]
    [InlineData("Gordon", 0, 0, "..... ..... ..... .x... .....")]
    [InlineData("Simon", 2, 1, "..... ..... ..x.. xx.xx ..x..")]
    [InlineData("Pepe", 1, 0, ".x... .x... ..... .x... .....")]
    [InlineData("Charlotte", 2, 2, "..... ..... ..... ..... .....")]
    public void Each_friend_has_his_reach_and_only_rocks_stop_a_line(string friend, int x, int y, string expected)
    {
        TacticsRules rules = new(new Cell(5, 5),
            [new() { type = TacticsObstacleData.Type.Hole, pos = new Cell(1, 2) }, new() { type = TacticsObstacleData.Type.Rock, pos = new Cell(2, 3) }]);
        // Patrick at 3 2 yields x.x.x: his line crosses the hole at 1 2 but leaves it out, whereas
        // from 0 3 the rock at 2 3 ends it after one tile.
        IReadOnlyList<Cell> reach = rules.GetAttackPos(Enum.Parse<TacticsPlayerData.Type>(friend), new Cell(x, y));
        Assert.Equal(expected, Stage.Rows(5, 5, tile => reach.Contains(tile) ? "x" : "."));
    }

    /// <summary>The result is what the foes show, how many friends wait, and Pepe's count.</summary>
    [Theory]
    [InlineData("Abel 0 1", ".1... .1..1 .1... 2 x2 Open")]
    [InlineData("Patrick 0 1", ".1... ....1 .1... 2 x2 Open")] // two hearts at once, and the rock shields the last foe
    [InlineData("Abel 1 1, Abel 2 1, Abel 3 1, Abel 2 3", ".1... .2..1 .1... 3 x2 Open")] // on a foe, a hole, a rock, above the board
    [InlineData("Abel 0 0, Patrick 0 0", ".1... .2..1 ..... 2 x2 Open")] // on a friend
    [InlineData("Pepe 4 0", ".1... .2... .1... 3 - Open")]
    [InlineData("Pepe 4 0, Patrick 0 1, Pepe 1 1", "..... ..... ..... 1 - Won")] // where a foe has fallen, with a friend to spare
    [InlineData("Pepe 4 0, Pepe 4 0, Patrick 0 1, Abel 1 1", "..... ..... ..... 0 - Won")] // the last blow still wins
    [InlineData("Pepe 0 0, Pepe 0 0, Patrick 0 1, Abel 1 1", "..... ....1 ..... 0 - Lost")]
    public void A_friend_strikes_from_the_free_tile_he_is_dropped_on(string moves, string expected)
    {
        using Files files = new(("Skirmish.scene", Scene));
        // The name has to match the Skirmish.scene file supplied above.
        Playthrough run = new("Skirmish", "", Outcome.Open, []);
        World world = Studio.Stage.Make(RealGame.With(files), run);
        run.Start(world);
        world.Frame();
        TacticsBoard board = world.Find<TacticsBoard>()!;
        List<TacticsEnemy> foes = world.FindAll<TacticsEnemy>();
        // Splitting at the first space only keeps the tile whole, so "Abel 0 1" becomes a drag of
        // Abel to Board[0 1]. The wait before each drag holds it back until the previous attack is
        // over.
        Outcome outcome = world.Play(moves.Split(", ").Select(move => move.Split(' ', 2))
            .SelectMany(move => new[] { "wait Board.IsAttacking=false", $"drag {move[0]} to Board[{move[1]}]" }));

        // The foes were collected before the first move, so a fallen one is told by its hearts and
        // shown as an empty tile.
        string hearts = Stage.Rows(5, 3, tile => foes.Find(foe => foe.pos == tile) is { HP: > 0 } foe ? $"{foe.HP}" : ".");
        // After the first of Pepe's two attacks the label is off, which reads as a dash although
        // he still counts as waiting.
        string count = world.Find<MultiAttackTacticsUnit>()!.text is { Enabled: true } label ? label.Text : "-";
        Assert.Equal(expected, $"{hearts} {board.units.Count(unit => !unit.IsInactive)} {count} {outcome}");
    }
}
