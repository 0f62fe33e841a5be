/*
 * Checks what touches, drops and scripted steps set off in a level: triggers, unit actions, touch
 * reactions, the hidden star and the locking of input. Tests that call the level directly open a
 * small scene through Open and reach it by GameController.Instance, while tests that need a
 * scripted finger use a Stage. Time passes only when a test runs frames, sixty to a second, so the
 * frame counts decide whether a clip or a move is still under way when the state is read.
 */
using System.Globalization;
using Platform.Draw;
using Platform.Input;
using Platform.Motion;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>What things of a level set off.</summary>
public class TriggerTests
{
    /// <summary>A touches B and D, but not C. It is touched three times.</summary>
    [Theory]
    [InlineData("""<ActionTrigger actions="#B 1, #C"/>""", "B 1 by A, C 0 by A, yes, B 1 by A, C 0 by A, yes, B 1 by A, C 0 by A, yes")]
    [InlineData("""<ActionTrigger actions="#B 1" IsOneShot="true"/>""", "B 1 by A, yes, no, no")]
    [InlineData("""<ActionTrigger/>""", "yes, yes, yes")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#B" IsOneShot="true"/>""", "yes, no, no")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#C"/>""", "no, no, no")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#C" IsOverlap="false"/>""", "yes, yes, yes")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#B" IsOverlap="false"/>""", "no, no, no")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#Off" IsOverlap="false"/>""", "no, no, no")]
    [InlineData("""<ActionTriggerOverlap targetUnit="#B" IsSnapPosition="true" snapPosition="9 0"/>""", "yes, no, no")]
    [InlineData("""<ActionTriggerOverlapMulti targetUnits="#C #B #D" actions="#C 5" IsOneShot="true"/>""", "B 0 by A, yes, D 0 by A, yes, no")]
    [InlineData("""<ActionTriggerOverlapMulti targetUnits="#C #B" actions="#C 5, #B 1"/>""", "B 1 by A, yes, B 1 by A, yes, B 1 by A, yes")]
    [InlineData("""<ActionTriggerOverlapMulti targetUnits="#C #B" isAllActionOnce="true" IsOneShot="true"/>""", "C 0 by A, B 0 by A, yes, no, no")]
    public void A_trigger_counts_touches_and_drops(string trigger, string expected)
    {
        using Files files = Open($"""
            <object name="A"><Unit/><BoxCollider size="2 2"/>{trigger}</object>
            <object name="B" at="2 0"><Unit/><BoxCollider size="2 2"/><Jot/><Jot id="1"/></object>
            <object name="C" at="5 0"><Unit/><BoxCollider size="2 2"/><Jot/><Jot id="5"/></object>
            <object name="D"><Unit/><BoxCollider/><Jot/></object>
            <object name="Off"><Unit/><BoxCollider enabled="false"/></object>
            """);
        // The things of the level write into this same list, so each answer stands behind what its
        // touch has set off, as in "B 1 by A, yes".
        List<string> heard = files.World.Own<List<string>>();
        // One touch would not tell a one-shot trigger from a lasting one. The multi trigger with
        // IsOneShot needs all three: B answers first, then D, and then nobody is left.
        for (int i = 0; i < 3; i++)
        {
            // A is units[0], and Detect is called without a finger or a frame. A reaches from -1
            // to 1 and B from 1 to 3, so a shared edge is enough to touch. In the snapping case
            // the first touch puts A at 9 0, far from B, and the next two fail.
            heard.Add(GameController.Instance.level.units[0].Detect() ? "yes" : "no");
        }

        Assert.Equal(expected, string.Join(", ", heard));
    }

    /// <summary>Action 1 of a hidden thing is set off, twice if there is a second number. Then the time passes.</summary>
    [Theory]
    [InlineData("""<UnitActionHide id="2"/>""", 0, "shown at 0, open")]
    [InlineData("""<UnitActionHide id="1" isLevelComplete="true"/>""", 0, "hidden at 0, open")]
    [InlineData("""<UnitAction id="1" disableInput="true"/>""", 0, "shown at 0, locked")]
    [InlineData("""<UnitAction id="1" isLevelComplete="true"/>""", 0, "shown at 0, won")]
    [InlineData("""<UnitActionShowAndHide id="1" isShow="true"/>""", 0, "hidden at 0, open")]
    [InlineData("""<UnitActionMoveTo id="1" targetPosition="3 0" time="1"/>""", 29, "shown at 1.5, open")]
    [InlineData("""<UnitActionMoveTo id="1" targetPosition="3 0" time="1"/>""", 61, "shown at 3, open")]
    [InlineData("""<UnitActionMoveTo id="1" targetPosition="3 0"/>""", 0, "shown at 3, open")]
    [InlineData("""<UnitActionPlayAnimation id="1" key="Hop" disableInput="true"/>""", 20, "shown at 0, locked")]
    [InlineData("""<UnitActionPlayAnimation id="1" key="Hop" disableInput="true"/>""", 40, "shown at 0, open")]
    [InlineData("""<UnitActionPlayAnimation id="1" key="Hop" isLevelComplete="true"/>""", 20, "shown at 0, open")]
    [InlineData("""<UnitActionPlayAnimation id="1" key="Hop" isLevelComplete="true"/>""", 40, "shown at 0, won")]
    [InlineData("""<UnitActionPlayAnimation id="1" key="Nonsense" isLevelComplete="true"/>""", 1, "shown at 0, won")]
    [InlineData("""<UnitActionTemporarilyHide id="1" target="#A" time="0.5"/>""", 20, "hidden at 0, open")]
    [InlineData("""<UnitActionTemporarilyHide id="1" target="#A" time="0.5"/>""", 40, "shown at 0, open")]
    [InlineData("""<AnimationCallback nodes="#B ShowObject, #A HideObject"/><UnitActionCallback id="1"/>""", 0, "hidden at 0, open")]
    public void Things_do_what_is_set_off(string actions, int frames, string expected)
    {
        using Files files = Open($"""
            <object name="A" hidden="true"><Unit/>{actions}<ClipPlayer><clip name="Hop"><key at="0.5"/></clip></ClipPlayer></object><object name="B"/>
            """);
        Level level = GameController.Instance.level;
        // The action is started by its id. In the first case no action has id 1, and the thing is
        // shown all the same, so the showing does not depend on a match.
        level.units[0].StartAction(1, null);
        // A move of one second takes 60 frames. After 29 of them the thing is expected at 1.5,
        // half of 3, so one step more than the frames run has been taken. A clip of half a second
        // still plays after 20 frames and is over after 40.
        files.World.Run(frames);
        // Winning is asked first, so a case that expects "won" says nothing about the lock.
        string state = level.IsComplete ? "won" : level.disableInput ? "locked" : "open";
        SceneObject thing = level.units[0].Object;
        Assert.Equal(expected, string.Create(CultureInfo.InvariantCulture, $"{(thing.Active ? "shown" : "hidden")} at {thing.Transform.Position.X:0.##}, {state}"));
    }

    /// <summary>The thing begins with Guard, is put into a state and touched. What it plays is noted at once and a second later.</summary>
    [Theory]
    [InlineData("Guard", "Hop Guard")]
    [InlineData("Default", "Hop Default")]
    [InlineData("Sad", "Hop Sad")]
    [InlineData("Fall", "Fall Fall")]
    [InlineData("Guard", "Hop Fall", "Fall")]
    public void A_touch_reaction_goes_back_to_what_played_and_leaves_the_plot_alone(string state, string expected, string? meanwhile = null)
    {
        // Each clip ends at 0.5 seconds, so Hop is over well within the 60 frames that run before
        // the second look.
        string clips = string.Concat("Default Guard Sad Fall Hop".Split(' ').Select(name => $"""<clip name="{name}"><key at="0.5"/></clip>"""));
        using Stage stage = new($"""<object name="A"><SpriteRenderer/><TouchReaction state="Hop" during="Sad"/><ClipPlayer state="Guard">{clips}</ClipPlayer></object>""");
        ClipPlayer player = stage.Get<ClipPlayer>();
        player.Play(state);
        // The second touch comes while Hop may still play. The reaction must then go back to what
        // played before the first touch, or the result would be "Hop Hop". Sad is named in the
        // markup and gives way to Hop, while Fall is not and plays on.
        stage.Play("wait 1, 1 down 0 0, 1 up, 1 down 0 0, 1 up");
        string? first = player.Playing;
        if (meanwhile is not null)
        {
            // Here something else starts a state in the middle of the reaction. When Hop's time is
            // over, Guard must not be put back over it.
            player.Play(meanwhile);
        }

        stage.Run(60);
        Assert.Equal(expected, $"{first} {player.Playing}");
    }

    [Theory]
    [InlineData(true, Outcome.Star)]
    [InlineData(false, Outcome.Open)]
    public void Who_looks_for_the_star_finds_it_where_it_is_hidden(bool isWanted, Outcome expected)
    {
        using Files files = Make("""
            <object name="Bush"><Unit interaction="Touch"/><BoxCollider size="2 2"/><StarModeHandler/><ActionTrigger actions="#Star"/></object>
            <object name="Star" hidden="true"><Star/><SimpleAnimationController/><UnitActionFindStar anim="#Star"/>
              <ClipPlayer><clip name="Found"><key at="1"/></clip></ClipPlayer><object name="Picture"><SpriteRenderer/></object></object>
            """);
        // The scene is only loaded here, not yet part of the world, which leaves room to ask for
        // the star before the level runs its first frame.
        SceneObject scene = files.Content.Load("Thing");
        if (isWanted)
        {
            ((IPlayable)scene.Get<Level>()!).HideStar();
        }

        files.World.Add(scene);
        files.World.Run(2);
        // The middle of the screen shows the origin, where the bush stands with its collider of 2
        // by 2.
        files.World.Device.Press(1, files.World.ScreenSize / 2);
        files.World.Run(1);
        SceneObject star = scene.FindBelow("Star")!;
        // The same touch is made in both cases. If nobody asked for the star, it stays hidden and
        // the outcome stays open, although the bush's trigger names it.
        Assert.Equal((expected, isWanted), (files.World.Find<IPlayable>()!.Outcome, star.Active));
        if (isWanted)
        {
            // The picture is a child of the star, so it is looked for below it. Once found, the
            // star must lie on the overlay layer and play its clip.
            SpriteRenderer picture = star.GetBelow<SpriteRenderer>()!;
            Assert.Equal((SortingLayer.Overlay, 101, "Found"), (picture.Layer, picture.Order, star.Get<ClipPlayer>()!.Playing));
        }
    }

    [Fact]
    public void A_star_that_is_seen_is_touchable_as_it_comes()
    {
        using Stage stage = new("""<object name="Star"><SpriteRenderer/><TouchAndFoundStar/><Jot/></object>""", isStarWanted: true);
        stage.Play("wait 1, 1 down 0 0");
        // One touch must leave exactly one entry, so a star that is found twice fails as well as
        // one that is missed.
        Assert.Single(stage.World.Own<List<string>>());
    }

    [Theory]
    [InlineData("<Level/>")]
    [InlineData("<MultiTouchLevel/>")]
    public void A_drop_that_a_pause_causes_may_lock_the_input(string level)
    {
        using Stage stage = new("""
            <object name="A"><SpriteRenderer/><DragAndDropUnit interaction="Drag"/><ActionTrigger actions="#A"/><UnitAction disableInput="true"/></object>
            """, level);
        // The pause comes while the finger holds A and makes it drop. The drop sets off A's own
        // action, which locks the input, and resuming must not undo that lock.
        stage.Play("1 down 0 0, pause, 1 up, resume");
        Assert.Equal((false, true), (stage.Get<DragAndDropUnit>().IsDragging, stage.Level.disableInput));
        // Unlocking during a pause does not open the input at once. The wish is kept and takes
        // effect with the resume.
        stage.Play("pause, unlock");
        Assert.True(stage.Level.disableInput);
        stage.Play("resume");
        Assert.False(stage.Level.disableInput);
    }

    [Fact]
    public void Who_plays_a_state_may_keep_the_player_from_touching_things()
    {
        using Files files = Open("""<object name="A"><SimpleAnimationController/><ClipPlayer><clip name="Hop"><key at="0.5"/></clip></ClipPlayer></object>""");
        Level level = GameController.Instance.level;
        // Null means that the callback has not run yet, which a plain bool could not tell from a
        // call that found the input open.
        bool? wasLocked = null;
        level.Object.GetBelow<SimpleAnimationController>()!.PlayAnim("Hop", () => wasLocked = level.disableInput, isHandleInputState: true);
        files.World.Run(20);
        // After 20 frames the clip of 30 is still playing: the input is locked and nobody has been
        // called.
        Assert.Equal((true, null), (level.disableInput, wasLocked));
        files.World.Run(20);
        // The callback has seen an open input, so the lock must be lifted before the callback
        // runs, not after it.
        Assert.Equal((false, false), (level.disableInput, wasLocked));
    }

    [Fact]
    public void What_fades_away_can_be_touched_through_at_once()
    {
        using Files files = Open("""<object name="A"><Unit/><SpriteRenderer/></object>""");
        Unit unit = GameController.Instance.level.units[0];
        unit.DeadAndHide();
        // No frame has run since the call, so the unit must count as inactive before any of the
        // fading is seen.
        Assert.True(unit.IsInactive);
        files.World.Run(15);
        // Half of the colour is left after 15 frames, which makes the whole fade about half a
        // second long. The 20 further frames outlast it.
        Assert.Equal(0.5f, unit.sprite!.Color.A, 0.05f);
        files.World.Run(20);
        // Only the picture is switched off in the end. The object stays active.
        Assert.Equal((true, false), (unit.Object.Active, unit.sprite.Enabled));
    }

    /// <summary>Each step is started three times. What is seen is written down when it begins and when it is over.</summary>
    [Theory]
    [InlineData(LevelAction.Type.ToggleUnit, "A B C", 1, "B B C C A A")]
    [InlineData(LevelAction.Type.ToggleUnit, "", 1, "BC BC ABC ABC BC BC")]
    [InlineData(LevelAction.Type.ShowUnit, "", 30, "ABC BC ABC BC ABC BC")]
    [InlineData(LevelAction.Type.PlayAnimation, "", 30, "ABC ABC ABC ABC ABC ABC")]
    public void A_scripted_step_begins_and_ends(LevelAction.Type type, string targets, int frames, string expected)
    {
        using Files files = Open("""<object name="A"><ClipPlayer><clip name="Hop"><key at="0.5"/></clip></ClipPlayer></object><object name="B"/><object name="C"/>""");
        IReadOnlyList<SceneObject> things = GameController.Instance.level.Object.Children;
        // An empty text contains none of the names, so it gives an empty list, and the step then
        // works on the target A alone. With "A B C" the toggling shows one thing at a time and
        // moves on by one at each start. The value 0.5 and the clip of the same length both last
        // 30 frames.
        LevelAction step = new() { type = type, target = things[0], targets = [.. things.Where(thing => targets.Contains(thing.Name))], value = 0.5f, key = "Hop" };
        List<string> seen = [];
        for (int i = 0; i < 3; i++)
        {
            step.Start();
            Note();
            int end = files.World.FrameCount + frames;
            // A frame runs before each Update, so the step is first asked one frame after its
            // start. A step of one frame therefore ends at the first question.
            for (files.World.Frame(); !step.Update(); files.World.Frame())
            {
                // Stops a step that never ends, which would otherwise keep the loop running for
                // good.
                Assert.True(files.World.FrameCount < end);
            }

            // The step must end on this very frame. The check in the loop only catches one that is
            // late.
            Assert.Equal(end, files.World.FrameCount);
            Note();
        }

        Assert.Equal(expected, string.Join(' ', seen));

        // Joins the names of the active things in scene order, so "BC" means that A is hidden.
        void Note() => seen.Add(string.Concat(things.Where(thing => thing.Active)));
    }

    /// <summary>
    /// Only lays out the scene files, with the managers in one and the level around the given
    /// things in the other. Nothing is opened yet, which the star test needs in order to step in
    /// between loading and adding.
    /// </summary>
    private static Files Make(string things) => new(
        ("Rehearsal.scene", """<object><GameController isDebugEdit="true"/><InputManager/><SoundManager/><LevelMaster/><User/></object>"""),
        ("Thing.scene", $"<object><Level/>{things}</object>"));

    /// <summary>
    /// Opens the level and runs one frame, after which the tests rely on
    /// GameController.Instance.level. The caller has to dispose the result.
    /// </summary>
    private static Files Open(string things)
    {
        Files files = Make(things);
        files.Open("Thing");
        files.World.Frame();
        return files;
    }
}
