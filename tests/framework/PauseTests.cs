/*
 * Checks that a pause stops time and scripts and that resuming brings back just the state before
 * it. The constructor builds a level with a running script, a script that is already off and a
 * renderer, next to an input manager that has a script beside it. One test pauses the whole world,
 * the other a single object, and both compare the result through Expect.
 */
using Platform.Draw;
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.Module;
using Xunit;

namespace Tests;

public sealed class PauseTests : IDisposable
{
    private readonly Files files = new();
    private readonly Logger runner;
    private readonly Logger stopped;
    private readonly Logger ignored;
    private readonly SceneObject level;

    public PauseTests()
    {
        InputManager input = World.Add(new SceneObject("Framework")).Add<InputManager>();
        // This script shares its object with the input manager and must go on running during a
        // pause.
        ignored = input.Object.Add<Logger>();
        level = World.Add(new SceneObject("Level"));
        runner = level.Add<Logger>();
        level.Add<SpriteRenderer>();
        stopped = new SceneObject("Still", level).Add<Logger>();
        stopped.Enabled = false;
        // A scale other than 1 shows whether resuming restores the old value or merely sets 1.
        World.TimeScale = 0.5f;
    }

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Fact]
    public void A_pause_freezes_scripts_and_time_and_undoes_exactly_that()
    {
        PauseManager pause = World.Add(new SceneObject("Pause")).Add<PauseManager>();
        // Resuming without a pause must leave the time scale alone.
        pause.Resume();
        Assert.Equal(0.5f, World.TimeScale);
        pause.Pause();
        // The second pause must not store the frozen state, or resuming would bring back a scale
        // of 0 and a disabled script.
        pause.Pause();
        Expect(time: 0, isRunning: false);
        Assert.True(ignored.Enabled && InputManager.Instance.Enabled && level.Get<SpriteRenderer>()!.Enabled);
        pause.Resume();
        Expect(time: 0.5f, isRunning: true);
    }

    [Fact]
    public void One_object_can_be_frozen_alone()
    {
        Logger other = World.Add(new SceneObject("Other")).Add<Logger>();
        PauseController pause = World.Add(new SceneObject("Pause")).Add<PauseController>();
        pause.Pause(level);
        Expect(time: 0, isRunning: false);
        Assert.True(other.Enabled);
        pause.Resume();
        Expect(time: 0.5f, isRunning: true);
    }

    /// <summary>
    /// The script that was off from the start must be off in every state, also after resuming.
    /// </summary>
    private void Expect(float time, bool isRunning) =>
        Assert.Equal((time, isRunning, false), (World.TimeScale, runner.Enabled, stopped.Enabled));
}
