/*
 * Checks the helpers that scenes are built from: clips with someone waiting for their end,
 * dissolving and appearing, timed actions, and callbacks named in the scene. Each test gets a
 * fresh world with a GameController and one ghost, whose sheet is the picture that dissolves. Most
 * expectations are frame counts at sixty frames to a second.
 */
using Platform.Draw;
using Platform.Physics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class KitTests : IDisposable
{
    /// <summary>
    /// Boo lasts half a second and Default a whole one. The call in Boo passes 1, which picks the
    /// second entry of nodes, as counting starts at 0.
    /// </summary>
    private readonly Files files = new(("Ghost.scene", """
        <object>
          <SimpleAnimationController/><NoiseDead/>
          <ClipPlayer><clip name="Default" loop="true"><key at="1"/></clip><clip name="Boo"><key at="0.5" call="AnimationCallback1(1)"/></clip></ClipPlayer>
          <object name="Sheet"><SpriteRenderer/></object>
          <object name="Chain"><BoxCollider enabled="false"/></object>
          <AnimationCallback nodes="#Sheet HideObject, #Chain ShowCollider"/>
        </object>
        """));

    private readonly SceneObject ghost;
    private readonly SpriteRenderer sheet;
    /// <summary>
    /// Holds frame numbers in some tests and progress from 0 to 1 in others.
    /// </summary>
    private readonly List<float> heard = [];

    public KitTests()
    {
        files.World.Add(new SceneObject("Controller")).Add<GameController>().isDebugEdit = true;
        ghost = files.Open("Ghost");
        sheet = ghost.GetBelow<SpriteRenderer>()!;
    }

    private float Opacity => sheet["_MixOpacity"];

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData("Boo", "", 31)]
    [InlineData("Nonsense", "", 1)]
    [InlineData("Boo", "hide", -1)]
    [InlineData("Boo", "switch off and on", 31)]
    [InlineData("Boo", "Default", 71)]
    [InlineData("Boo", "pause", -1)]
    public void Who_waits_for_a_state_is_called_once_when_it_has_been_played(string state, string after10, int expected)
    {
        SimpleAnimationController anim = ghost.Get<SimpleAnimationController>()!;
        files.World.Frame();
        // The next call takes the place of this one, so its waiter must never be called.
        anim.PlayAnim("Boo", () => Assert.Fail("forgotten"));
        // One frame has already run, so subtracting it makes the count begin at this call.
        anim.PlayAnim(state, () => heard.Add(files.World.FrameCount - 1));
        files.World.Run(10);
        switch (after10)
        {
            // Hidden and shown again between two frames, the ghost still forgets who was waiting.
            // Switching only the component off and on does not have that effect.
            case "hide": (ghost.Active, ghost.Active) = (false, true); break;
            case "switch off and on": (anim.Enabled, anim.Enabled) = (false, true); break;
            case "pause": anim.PauseAnim(); break;
            case "Default": anim.PlayDefault(); break;
        }

        files.World.Run(100);
        // Boo takes 30 frames and is reported in the 31st. When Default replaces it after 10, the
        // waiter stays and hears the end of that: 10 + 60 + 1 = 71. A state that does not exist is
        // reported in the next frame.
        Assert.Equal(expected < 0 ? [] : [expected], heard);
    }

    /// <summary>A second of dissolving after half a second.</summary>
    [Theory]
    [InlineData(false, false, 31, 58f / 60, "there")]
    [InlineData(false, false, 100, 0, "there")]
    [InlineData(false, true, 100, 0, "hidden")]
    [InlineData(true, false, 100, 0, "gone")]
    public void Who_dies_dissolves_and_then_goes(bool isDestroy, bool isSetInactive, int frames, float opacity, string expected)
    {
        NoiseDead dead = ghost.Get<NoiseDead>()!;
        dead.sprites = [sheet];
        dead.IsDestroy = isDestroy;
        dead.Dead(1, 0.5f, isSetInactive);
        files.World.Run(29);
        // The delay is 30 frames, so one frame before its end nothing may have changed. Two frames
        // later two of sixty steps are done, which gives 58/60.
        Assert.Equal(1, Opacity);
        files.World.Run(frames - 29);
        Assert.Equal(opacity, Opacity, 0.001f);
        Assert.Equal(expected, ghost == null ? "gone" : ghost.Active ? "there" : "hidden");
    }

    [Fact]
    public void Who_appears_is_away_until_then_and_may_be_called_back()
    {
        NoiseDead dead = ghost.Get<NoiseDead>()!;
        dead.sprites = [sheet];
        dead.Appear(0.5f, 2);
        Assert.Equal(0, Opacity);
        files.World.Run(135);
        // Two seconds of delay are 120 frames, and 15 more are half of the half second that
        // appearing takes.
        Assert.InRange(Opacity, 0.4f, 0.6f);
        // Reset stops the change where it is, while ResetAll also makes the picture whole again.
        dead.Reset();
        float stopped = Opacity;
        files.World.Run(60);
        Assert.Equal(stopped, Opacity);
        dead.ResetAll();
        Assert.Equal(1, Opacity);
    }

    /// <summary>The last value may pass 1, and then comes exactly 1.</summary>
    [Fact]
    public void Timed_actions_hear_how_far_they_are_and_outlive_their_callers()
    {
        GameController.Instance.TimeAction(-1, heard.Add);
        // Without time to fill, the action is called at once, and only with the end value.
        Assert.Equal([1], heard);
        heard.Clear();
        GameController.Instance.TimeAction(0.5f, heard.Add);
        // The first call comes before any frame has run and already counts one: 1/60 of a second
        // out of 0.5 is 1/30.
        Assert.Equal(1 / 30f, Assert.Single(heard), 0.001f);
        files.World.Run(60);
        Assert.InRange(heard.Count, 31, 32);
        Assert.Equal(1, heard[^1]);
        Assert.InRange(heard[^2], 1, 1.04f);

        heard.Clear();
        GameController.Instance.DelayedAction(() => heard.Add(files.World.FrameCount), 0);
        // Even a delay of 0 waits for the next frame.
        Assert.Empty(heard);
        files.World.Frame();
        Assert.Equal([files.World.FrameCount], heard);
    }

    [Fact]
    public void Dissolving_from_the_start_goes_on_when_the_thing_is_hidden()
    {
        DissolveControl control = ghost.Add<DissolveControl>();
        control.sprites = [sheet];
        (control.opacityRange, control.time, control.delay) = (new(0.8f, 0.2f), 1, 0.5f);
        files.World.Frame();
        Assert.Equal(0.8f, Opacity);
        ghost.Active = false;
        files.World.Run(60);
        // After about one second the delay of 0.5 is over and half of the change is done, midway
        // between 0.8 and 0.2.
        Assert.Equal(0.5f, Opacity, 0.05f);
        files.World.Run(60);
        Assert.Equal(0.2f, Opacity);
    }

    [Fact]
    public void Clips_and_triggers_set_off_what_the_scene_says()
    {
        ghost.Get<SimpleAnimationController>()!.PlayAnimSimple("Boo");
        files.World.Run(31);
        Assert.Equal((true, true), (ghost.FindBelow("Chain")!.Get<Collider>()!.Enabled, ghost.FindBelow("Sheet")!.Active));
        ghost.Get<AnimationCallback>()!.AnimationCallbackAll();
        Assert.False(ghost.FindBelow("Sheet")!.Active);
    }
}
