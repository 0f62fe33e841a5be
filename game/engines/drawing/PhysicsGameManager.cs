using Quorvik.UI;
using Tracewell;

namespace Tamsel;

/// <summary>The drawing game: everybody stands still until the player has drawn one line, and then all move.
/// <para>A scene puts it on its root and uses ChalkDrawing, ChalkTimer and a ChalkGordon or ChalkAbel; floors have physics="Floor", and a
/// <see cref="PhysicsGameObject"/> is the goal. Level 294 is the pattern. The scene may answer (<see cref="PuzzleShow"/>) with the states Drawing,
/// Drawn and Solved, and with Fell, Caught and TimeUp before it is lost.</para></summary>
public class PhysicsGameManager : SceneComponent
{
    /// <summary>The walker whom enemies face.</summary>
    public PhysicsGamePlayer? player;

    /// <summary>What is there only until the line is drawn.</summary>
    public List<SceneObject> ColsForDrawing = [];
    public AnimationNumber? timeLimitNum;

    /// <summary>The seconds that are left once all move; 0 is no limit.</summary>
    public float ActionTimeLimit;

    private const int FirstShownSecond = 5;

    public List<PhysicsGameUnit> units { get; private set; } = [];

    public Skarn_DrawingManager drawingManager { get; private set; } = null!;

    protected static Level level => GameController.Instance.level;

    /// <summary>Whether the game is won or lost, though the last gag may still be playing.</summary>
    protected bool IsOver { get => field || level.IsFinished; private set; }

    public virtual void OnStartDrawing()
    {
        units.ForEach(unit => unit.OnStartDrawLine());
        level.PlaySEInList("DrawStart");
        GameController.Instance.VibrationPeek();
        level.Announce("Drawing");
    }

    public virtual void OnFinishDrawing()
    {
        StartMoving();
        GameController.Instance.VibrationNope();
        StartRoutine(CoAction());
    }

    public virtual void Complete()
    {
        if (End())
        {
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE("Solved2");
            level.CompleteAfter("Solved");
        }
    }

    /// <param name="state">The scene's state that shows what went wrong.</param>
    public void Failed(string state)
    {
        if (End())
        {
            level.FailAfter(state);
        }
    }

    /// <summary>Counts the time down, and shows its last seconds.</summary>
    public virtual IEnumerator CoAction()
    {
        if (ActionTimeLimit <= 0)
        {
            yield break;
        }

        int shown = FirstShownSecond + 1;
        while (!IsOver)
        {
            ActionTimeLimit -= World.FrameTime;
            int seconds = Math.Max((int)ActionTimeLimit, 0);
            if (seconds < shown)
            {
                shown = seconds;
                timeLimitNum?.Object.Active = true;
                timeLimitNum?.SetNumber(seconds, anim: false);
                level.PlaySound("Switch2");
            }

            if (ActionTimeLimit < 0)
            {
                Failed("TimeUp");
            }

            yield return null;
        }
    }

    protected override void StartStep()
    {
        drawingManager = Skarn_DrawingManager.Instance;
        (drawingManager.DrawingStartAction, drawingManager.DrawingFinishAction) = (OnStartDrawing, OnFinishDrawing);
        units = Object.GetAllBelow<PhysicsGameUnit>();
        units.ForEach(unit => unit.InitGame(this));
    }

    /// <summary>Ends the drawing and sets everybody going.</summary>
    protected void StartMoving()
    {
        drawingManager.IsInactive = true;
        units.ForEach(unit => unit.SetActive(true));
        ColsForDrawing.ForEach(guide => guide.Active = false);
        level.PlaySEInList("MoveStart");
        level.Announce("Drawn");
    }

    /// <summary>Stops the clock and everybody. Returns false if the game was over already.</summary>
    protected bool End()
    {
        if (IsOver)
        {
            return false;
        }

        IsOver = true;
        timeLimitNum?.Object.Active = false;
        units.ForEach(unit => unit.SetActive(false));
        return true;
    }
}
