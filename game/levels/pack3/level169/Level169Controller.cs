/*
 * Runs the restaurant from the first order to the win or the loss. FrameStep counts the time and
 * fills free balloons with orders; each balloon counts its own patience and calls Failed when it
 * runs out. A served plate enters through StartEating, is matched against the open orders, and is
 * eaten or thrown away before PutBack returns it. currentPlate admits one plate at a time, and
 * IsFinished lets only the first ending count.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The restaurant: it gives out ever quicker orders, judges the plates that are served, and ends when all are eaten or one comes
/// too late.</summary>
public sealed class Level169Controller : SceneComponent
{
    public List<Level169Plate> plates = [];
    public List<Level169Balloon> balloons = [];
    public List<Level169Meal> menu = [];
    public Sound eatClip = null!;
    public Sound throwSound = null!;
    public Label textCounter = null!;
    public Level169Bocco bocco = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;

    /// <summary>Seconds between two orders; it shrinks with each.</summary>
    public float balloonInterval = 5;

    /// <summary>Seconds of patience for the first order.</summary>
    public float balloonTime = 20;

    public int targetCount = 20;
    public bool IsCompleteDark;

    private Level169Plate? currentPlate;
    private float time;
    /// <summary>
    /// Orders given out so far, not meals eaten; it ends the ordering at targetCount and shortens
    /// the patience.
    /// </summary>
    private int menuCount;

    /// <summary>From how many of the simplest meals the next order is drawn.</summary>
    private int selectIndex = 1;

    public bool IsFinished { get; private set; }

    public int clearedCount { get; private set; }

    private static Level level => GameController.Instance.level;

    /// <summary>Takes the plate, unless another is still being eaten or thrown.</summary>
    public bool StartEating(Level169Plate plate)
    {
        if (currentPlate is not null)
        {
            return false;
        }

        currentPlate = plate;
        plate.IsInactive = true;
        // CheckBalloon removes the matching order at once, so its patience can't run out while the
        // plate is being eaten.
        StartRoutine(CheckBalloon(plate) ? CoEating(plate) : CoThrowAway(plate));
        return true;
    }

    public void Failed(Level169Balloon balloon)
    {
        // Several balloons may run out together, but only the first starts the reload.
        if (!IsFinished)
        {
            IsFinished = true;
            level.SetInputState(false);
            StartRoutine(CoFailed(balloon));
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, 1);
        }
    }

    protected override void StartStep()
    {
        // SetNewBalloon draws from the front of this list, so the sorting is what makes the early
        // orders simple.
        menu = [.. menu.OrderBy(meal => meal.types.Count)];
        ShowCount();
        SetNewBalloon();
    }

    protected override void FrameStep()
    {
        if (level.disableInput || menuCount >= targetCount)
        {
            return;
        }

        time += World.FrameTime;
        if (time >= balloonInterval)
        {
            SetNewBalloon();
        }
    }

    private void SetNewBalloon()
    {
        // With all balloons in use, time is not reset, so FrameStep tries again in the next frame.
        if (balloons.Find(balloon => !balloon.IsActive) is { } free)
        {
            // Patience falls by 0.4 seconds per order and stops at 8. From 20, the first order
            // gets 20 and the eleventh 16.
            free.SetMeal(menu[Util.Rand(selectIndex)], MathF.Max(balloonTime - (0.4f * menuCount), 8));
            selectIndex = Math.Min(selectIndex + 1, menu.Count);
            time = 0;
            menuCount++;
        }

        // From 5 the pause is already 4.7 after the first order, and it never falls below 1.
        balloonInterval = MathF.Max(balloonInterval - 0.3f, 1);
    }

    /// <summary>Removes the most urgent order that the plate fulfils, and tells whether there is one.</summary>
    private bool CheckBalloon(Level169Plate plate)
    {
        // Urgency is the share used up, not the seconds left: 16 of 20 seconds (0.8) goes before 9
        // of 12 (0.75), though the latter has less time left.
        Level169Balloon? served = balloons.Where(balloon => balloon.IsActive && balloon.IsSamePlate(plate)).MaxBy(balloon => balloon.CurrentT);
        served?.Remove();
        return served is not null;
    }

    private IEnumerator CoEating(Level169Plate plate)
    {
        List<SpriteRenderer> pictures = plate.Object.GetAllBelow<SpriteRenderer>();
        SoundManager.Instance.PlaySE(eatClip);
        level.Announce("Served");
        // The count rises only after the fading, so the meal now being eaten is one more than
        // clearedCount.
        bocco.Eat(clearedCount + 1, targetCount);
        yield return GameController.Instance.CoTimeAction(1, t => SetOpacity(pictures, 1 - t));
        // The same plate is used again, so its pictures must be made visible before it goes back.
        SetOpacity(pictures, 1);
        clearedCount++;
        ShowCount();
        PutBack(plate);
        SoundManager.Instance.PlaySE("Solved");
        if (clearedCount >= targetCount)
        {
            Complete();
        }
    }

    private IEnumerator CoThrowAway(Level169Plate plate)
    {
        SoundManager.Instance.PlaySE(throwSound);
        level.Announce("Thrown");
        Vector3 from = plate.Transform.Position;
        yield return GameController.Instance.CoTimeAction(0.3f, t => plate.Transform.Position = from + (t * new Vector3(-10, 3, 0)));
        PutBack(plate);
    }

    private static void SetOpacity(List<SpriteRenderer> pictures, float opacity)
    {
        foreach (SpriteRenderer picture in pictures)
        {
            picture["_MixOpacity"] = opacity;
        }
    }

    private void PutBack(Level169Plate plate)
    {
        plate.Reset();
        plate.BackToDefaultPosition();
        plate.IsInactive = false;
        // Both routines must end here, for StartEating turns down every plate until this is null.
        currentPlate = null;
    }

    private void ShowCount() => textCounter.Text = $"{clearedCount}/{targetCount}";

    private IEnumerator CoFailed(Level169Balloon balloon)
    {
        bocco.Angry();
        SoundManager.Instance.PlaySE("Monster2");
        level.Announce("TooLate");
        Vector3 size = balloon.Transform.LocalScale;
        yield return GameController.Instance.CoBoundAction(1, t => balloon.Transform.LocalScale = size * (1 + (0.2f * t)));
    }

    private void Complete()
    {
        // A plate still being eaten when an order runs out may bring the count to the target; the
        // loss stands all the same.
        if (!IsFinished)
        {
            IsFinished = true;
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        yield return 0.5f;
        yield return fade.CoFadeOut(1);
        (world.Active, completeImage.Active) = (false, true);
        // The win is reported only after the fade-out, when the picture has already replaced the
        // world.
        Action win = IsCompleteDark ? level.CompleteWithDarkSound : level.Complete;
        win();
        yield return fade.CoFadeIn(0.5f);
    }
}
