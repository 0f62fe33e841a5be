using Quorvik.Module;

namespace Tamsel;

/// <summary>The fight with the behemoth: time stands still while the bow is drawn, and so does the clock of its rage.</summary>
public sealed class Level202Controller : SceneComponent
{
    public Level202Behemoth behemoth = null!;
    public Level202Knight knight = null!;
    public BowController bowController = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;
    public SceneObject orb = null!;

    /// <summary>The seconds of one rage.</summary>
    public float bullTime = 2;

    private float time;
    private bool isPaused;

    /// <summary>Whether the behemoth rages.</summary>
    public bool IsBullMode { get; private set; }

    public bool IsComplete { get; private set; }

    private static Level Level => GameController.Instance.level;

    public void StartBullMode()
    {
        behemoth.StartBull();
        (time, IsBullMode, isPaused) = (0, true, false);
    }

    public void EndBullMode()
    {
        behemoth.EndBull();
        knight.EndBullMode();
        IsBullMode = false;
    }

    public void Complete()
    {
        IsComplete = true;
        Level.SetInputState(false);
        StartRoutine(CoComplete());
    }

    /// <summary>Behind a dialog the time belongs to the level, which would otherwise come back frozen.</summary>
    protected override void FrameStep()
    {
        if (IsComplete || Level.IsPausing)
        {
            return;
        }

        if (isPaused != bowController.IsDragging)
        {
            isPaused = bowController.IsDragging;
            World.TimeScale = isPaused ? 0 : 1;
        }

        if (IsBullMode && !isPaused && (time += World.FrameTime) >= bullTime)
        {
            EndBullMode();
        }
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        Level.Announce("Beaten");
        yield return 1f;
        orb.Active = true;
        yield return 1.5f;
        yield return fade.CoFadeOut(1);
        (world.Active, completeImage.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        Level.CompleteSpecial(3016);
    }
}
