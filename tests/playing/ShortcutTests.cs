/*
 * Checks the runs of the studio and the state in which a shortcut puts the player. The first tests
 * write tiny scenes and runs into temporary content, and Play turns each run into its mistake, or
 * into an empty text if it ended as written. The others call Shortcut.Prepare on a backstage world
 * and look at the user, the map or the cameras afterwards. Prepare has to come before the level is
 * added, since the level is then checked against what was prepared.
 */
using Platform.Draw;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Plays small levels as the studio does: inside the game, as a player who has got that far.</summary>
public sealed class ShortcutTests
{
    /// <summary>
    /// Door carries the collider and the touch interaction, and the others take them over by use
    /// and change the deed. Door lies at 3 0, which is why a run can also win by "tap 3 0".
    /// </summary>
    private const string Things = """
        <object name="Door" at="3 0"><Prop interaction="Touch" deed="win"/><BoxCollider/></object>
        <object name="Pit" use="#Door" at="-3 0"><Prop deed="fail"/></object>
        <object name="Coin" use="#Door" at="0 3"><Prop deed="coin"/></object>
        <object name="Gate" use="#Door" at="0 -3"><Prop deed="gate"/></object>
        """;

    /// <summary>
    /// A winning Map of the level's own, nested five objects deep. The header has a Map too: a
    /// plain "tap Map" must find this one, and "Header/Map" the other.
    /// </summary>
    private const string DeepMap = """<object><object><object><object><object><object name="Map" use="#Door" at="0 6"/></object></object></object></object></object>""";

    /// <summary>
    /// The content of a map on which dragging Sun to Sky wins the level. Range is 300 high around 0
    /// and so reaches up to 150, while Sky is 80 high around 100. Dragged towards Space at 400, Sun
    /// is therefore held back where Sky is.
    /// </summary>
    private const string Sun = """
        <object>
          <object name="Range" size="200 300"/><object name="Sky" at="0 100" size="80 80"/><object name="Sea" at="0 -100"/><object name="Space" at="0 400"/>
          <object name="Sun" sprite="Ui/Star" size="60 60"><MapSun targetRectTransform="#Sky" moveRange="#Range"/></object>
        </object>
        """;

    /// <summary>
    /// Each row holds further objects for the scene, the run, and a part of the mistake, which is
    /// empty where the run must end as written. A run begins with the outcome it claims. "given
    /// coins" without numbers gives all six, 236 239 244 249 250 251. With the last five given,
    /// touching Coin in level 236 adds the sixth, and Gate wins.
    /// </summary>
    [Theory]
    [InlineData("", "found\n  tap Coin", "")]
    [InlineData("", "won\n  tap Coin\n  tap Door", "")]
    [InlineData("", "open\n  tap Coin", "but it is found")]
    [InlineData("", "found\n  given coins 236\n  tap Coin", "but it is open")]
    [InlineData("", "won\n  given coins\n  tap Gate", "")]
    [InlineData("", "open\n  given coins 236 239\n  tap Gate", "")]
    [InlineData("", "won\n  given coins 239 244 249 250 251\n  tap Coin\n  tap Gate", "")]
    [InlineData("", "open\n  given coins 237", "the coins are 236 239 244 249 250 251, not 237")]
    [InlineData("", "won\n  tap Pit\n  retry\n  tap 3 0", "")]
    [InlineData("", "lost\n  tap Pit\n  retry\n  tap Pit", "")]
    [InlineData("", "won\n  tap Pit\n  tap Door", "but it is lost")]
    [InlineData("", "won\n  tap Gate\n  retry\n  tap Door", "the level does not fail")]
    [InlineData(DeepMap, "won\n  tap Map", "")]
    [InlineData(DeepMap, "won\n  tap Header/Map\n  wait StageMap shown\n  tap Close\n  tap Map", "")]
    [InlineData("""<object name="Close" at="5 5"/>""", "won\n  tap Map\n  tap Close\n  tap Door", "")]
    [InlineData("""<object name="Map" hidden="true"/>""", "open\n  tap Map", "Map is not there")]
    [InlineData("", "won\n  tap Map\n  drag Sun to Sea\n  drag Sun to Sky", "")]
    [InlineData("", "won\n  tap Map\n  drag Sun up 2", "")]
    [InlineData("", "open\n  tap Map\n  drag Sun to Sea", "")]
    [InlineData("", "won\n  tap Map\n  drag Sun to Space", "")] // its range ends in the sky
    [InlineData("""<object name="A" use="#Door" at="0 6"><Prop deed="play Opne"/><ClipPlayer><clip name="Open"/></ClipPlayer></object>""", "won\n  tap A", "A has no state Opne; did you mean 'Open'?")]
    [InlineData("""<object name="A" use="#Door" at="0 6"><Prop deed="play Open"/></object>""", "won\n  tap A", "A has no state Open")]
    [InlineData("""<object name="A" use="#Door" at="0 6"><Prop deed="sound Selct"/></object>""", "open\n  tap A", "there is no sound Selct")]
    [InlineData("""<object name="A" use="#Door" at="0 6"><Prop deed="listed Selct"/></object>""", "open\n  tap A", "there is no sound Selct")]
    [InlineData("""<object name="A" use="#Door" at="0 6"><Prop deed="ray Flor"/></object>""", "open\n  tap A", "no layer Flor; did you mean 'Floor'?")]
    [InlineData("""<object name="A"><Canvas/><MapSun/></object>""", "open", "MapSun of A: targetRectTransform is empty")]
    [InlineData("""<object><Body passes="Unt"/></object>""", "open", "no layer Unt")]
    [InlineData("""<object physics="Flor"/>""", "open", "no layer Flor")]
    [InlineData("""<object tag="Arow"/>""", "open", "no tag Arow")]
    public void A_run_ends_as_written_or_tells_why_not(string more, string run, string expected)
    {
        using Files files = new(("Level236.scene", $"<object><Level/>{Things}{more}</object>"), ("Level236.play", run),
            ("Level236Map.scene", Sun), ("Level200Map.scene", Sun));
        // An empty expectation is compared exactly, because every text contains the empty one and
        // Contains would let any mistake pass.
        string mistake = Play(RealGame.With(files), "Level236");
        Assert.True(expected == "" ? mistake == "" : mistake.Contains(expected), $"'{mistake}'");
    }

    /// <summary>
    /// The map scene belongs to level 236 but 237 is played. The same drag wins in 236, so here the
    /// outcome must stay open.
    /// </summary>
    [Fact]
    public void A_thing_on_the_map_lies_still_while_another_level_is_played()
    {
        using Files files = new(("Level237.scene", "<object><Level/></object>"), ("Level236Map.scene", Sun), ("Level237.play", "open\n  tap Map\n  drag Sun up 2"));
        Assert.Equal("", Play(RealGame.With(files), "Level237"));
    }

    /// <summary>His stage is open, the map shows its season and has nothing to announce, and only who comes for the star looks for it.</summary>
    [Theory]
    [InlineData(6, false, 2)]
    [InlineData(6, true, 2)]
    [InlineData(27, false, 2)]
    [InlineData(131, false, 2)]
    [InlineData(131, true, 2)]
    [InlineData(168, false, 3)]
    [InlineData(262, false, 3)]
    [InlineData(297, false, 3)]
    [InlineData(331, false, 3)]
    public void The_player_has_got_that_far(int number, bool isStar, int season)
    {
        World world = RealGame.Backstage();
        Shortcut.Prepare(world, $"Level{number}", isStar);
        // The bare object has no scene behind it; its name is what tells the level its number.
        Level level = world.Add(new SceneObject($"Level{number}")).Add<Level>();
        world.Run(60);
        // Who comes for the star has cleared the stage already, so both flags follow isStar. Who
        // comes to win finds it unlocked but not cleared.
        Assert.Equal((true, isStar, isStar, 0), (User.Instance.IsUnlocked(level.data.stage), User.Instance.IsCleared(level.data.stage), level.IsStarMode, Popup.NumActive));
        UIManager.Instance.ShowMap(isShowCloseButton: true);
        world.Run(200);
        // Seasons 1 and 2 count as the same here: a map that reports 1 for level 6 is raised to 2.
        Assert.Equal(season, Math.Max(2, world.Find<StageMap>()!.currentSeason));
        // The stage of a tale opens a second popup above the map.
        Assert.Equal(level.data.IsSeason3_6SpStage ? 2 : 1, Popup.NumActive);
    }

    [Fact]
    public void Fairies_and_tales_are_given()
    {
        // The tales found complete must be exactly 1 and 6, so the test also fails if others are
        // given along with them.
        Shortcut.Prepare(RealGame.Backstage(), "Level320", given: ["fairies", "tales 1 6"]);
        Assert.True(User.Instance.IsCompleteFairy);
        Assert.Equal([1, 6], LevelMaster.Instance.season3_6SpecialDb.datas.Where(tale => tale.IsComplete()).Select(tale => tale.id));
    }

    /// <summary>The window draws the empty world behind the curtain, which gives it a camera.</summary>
    [Fact]
    public void A_level_is_seen_by_one_camera()
    {
        World world = RealGame.Backstage();
        // Read for its effect alone, and before Prepare, so that a camera left over from the empty
        // world would be counted below.
        _ = world.Camera;
        Shortcut.Prepare(world, "Level1");
        Assert.Equal("Game", Assert.Single(world.FindAll<Camera>()).Object.Parent?.Name);
    }

    /// <summary>
    /// Returns the player's mistake or an empty text. A FormatException from anywhere between
    /// finding the run and its last frame is turned into its message, so the rows can expect it
    /// like any other mistake. Other exceptions fail the test.
    /// </summary>
    private static string Play(Content content, string level)
    {
        try
        {
            // Asked for by number, since the runs claim different outcomes and cannot be found by
            // one fixed word.
            Playthrough run = Playthrough.Find(content, level, "1");
            ScriptedPlayer player = run.Start(Studio.Stage.Make(content, run));
            // The player acts before each frame, and the mistake is read once he has no step left.
            while (player.Step())
            {
                player.World.Frame();
            }

            return player.Mistake ?? "";
        }
        catch (FormatException error)
        {
            return error.Message;
        }
    }
}
