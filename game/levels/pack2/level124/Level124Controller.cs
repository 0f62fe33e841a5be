/*
 * Runs the level from the opening camera scroll to its end. The first FrameStep calls StartStage,
 * which locks input and scrolls from the bottom to the shore; OnStart then unlocks it and starts
 * the countdown. The dive can end through Failed, Complete or the clock in CoCount, and each
 * checks and sets IsFinished, so that only the first of them counts.
 */
namespace Tamsel;

/// <summary>Shows the bottom of the lake and then the shore, runs the clock and ends the dive.</summary>
public sealed class Level124Controller : SceneComponent
{
    private const float ScrollTime = 0.5f;

    public CameraScrollController cameraScrollController = null!;
    public GyroController gyroController = null!;

    /// <summary>The camera's places at the bottom of the lake and at the shore.</summary>
    public Vector3 bottomPos;
    public Vector3 topPos;

    /// <summary>The two on the shore in the end.</summary>
    public SceneObject princessSaved = null!;
    public SceneObject abel = null!;
    public Vector3 abelPos;
    public Label countText = null!;

    /// <summary>The seconds left.</summary>
    public int count = 30;

    private bool isStarted;

    /// <summary>Whether the dive is over, for better or worse.</summary>
    public bool IsFinished { get; private set; }

    private static Level Level => GameController.Instance.level;

    public void StartStage()
    {
        SoundManager.Instance.PlaySE("Water");
        Level.SetInputState(false);
        GameController.Instance.DelayedAction(() => cameraScrollController.Scroll(bottomPos, topPos, ScrollTime, OnStart), 1);
    }

    public void OnStart()
    {
        Level.SetInputState(true);
        StartRoutine(CoCount());
    }

    public void Failed()
    {
        // The knight calls this with a delay while the clock still runs. If time is up first, this
        // late call does nothing.
        if (!IsFinished)
        {
            IsFinished = true;
            Level.FailAndReloadLevel();
        }
    }

    public void Complete()
    {
        if (IsFinished)
        {
            return;
        }

        IsFinished = true;
        countText.Object.Active = false;
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        princessSaved.Active = true;
        abel.Transform.Position = abelPos;
        abel.Active = true;
        cameraScrollController.ScrollTo(topPos, ScrollTime, () => Level.CompleteAfter("Ashore"));
    }

    protected override void StartStep()
    {
        countText.Text = $"{count}";
        cameraScrollController.SetPos(bottomPos);
    }

    protected override void FrameStep()
    {
        if (!isStarted)
        {
            isStarted = true;
            StartStage();
        }

        // UpdateShakeCount stands first so that it runs in each frame, even while input is off or
        // the message is showing.
        if (gyroController.UpdateShakeCount(isFirstTime: false) && !Level.disableInput && !Level.IsShowing("Shaken"))
        {
            Level.Announce("Shaken");
        }
    }

    private IEnumerator CoCount()
    {
        for (float t = 0; count > 0 && !IsFinished && !Level.IsFinished; t += World.FrameTime)
        {
            if (t >= 1)
            {
                // Taking off 1 instead of setting zero keeps the remainder: at 1.02 the count
                // drops from 30 to 29 and 0.02 carries over.
                t--;
                countText.Text = $"{--count}";
            }

            yield return null;
        }

        // The loop also stops when the dive or the level has ended otherwise. A rescue in the
        // frame after the count reaches 0 still wins, because IsFinished is then set.
        if (count <= 0 && !IsFinished)
        {
            IsFinished = true;
            Level.SetInputState(false);
            cameraScrollController.ScrollTo(topPos, ScrollTime, () => Level.FailAfter("TimeUp"));
        }
    }
}
