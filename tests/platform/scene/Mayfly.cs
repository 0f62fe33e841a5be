/*
 * Keeps flags for where a component stands in its life and asserts in each step that the step may
 * come now. Swarm carries the two callbacks through which a test collects the mayflies and
 * interferes.
 */
using Platform.Scene;
using Xunit;

namespace Tests;

/// <summary>Watches over the order of its own steps, and lets something happen in each of them.</summary>
public sealed class Mayfly : SceneComponent
{
    private bool isCreated;
    private bool isStarted;
    private bool isDead;

    public bool IsAwake { get; private set; }

    protected override void CreateStep()
    {
        Assert.False(isCreated || IsAwake || isDead);
        isCreated = true;
        // Reported before meddling, so that the list is not empty when one is picked from it.
        World.Own<Swarm>().Hatched(this);
        World.Own<Swarm>().Meddle();
    }

    protected override void EnableStep()
    {
        Assert.True(isCreated && !IsAwake && !isDead && Enabled && Object.ActiveInScene);
        // Set before meddling, since that may disable this one at once, and DisableStep expects it
        // to be awake.
        IsAwake = true;
        World.Own<Swarm>().Meddle();
    }

    protected override void StartStep()
    {
        Assert.True(IsAwake && !isStarted);
        isStarted = true;
        World.Own<Swarm>().Meddle();
    }

    protected override void FrameStep() => Act();

    protected override void LateFrameStep() => Act();

    protected override void DisableStep()
    {
        Assert.True(IsAwake && !isDead);
        IsAwake = false;
        World.Own<Swarm>().Meddle();
    }

    protected override void DestroyStep()
    {
        // An awake one must have been through DisableStep first.
        Assert.True(isCreated && !IsAwake && !isDead);
        isDead = true;
        World.Own<Swarm>().Meddle();
    }

    private void Act()
    {
        Assert.True(IsAwake && isStarted);
        World.Own<Swarm>().Meddle();
    }
}

/// <summary>All mayflies of a world.</summary>
public sealed class Swarm
{
    public Action<Mayfly> Hatched { get; set; } = _ => { };

    public Action Meddle { get; set; } = () => { };
}
