/*
 * Spawns and removes the snow, turns touches into dragging and merging, and plays the ending. Each
 * frame step reads the touch, lets the snow last grabbed warm Charlotte, adds flakes for shakes
 * and for elapsed time, and then removes what has fallen too low. The list of snows is what
 * grabbing, gathering and both limits look at, so a flake must leave it when its object is
 * destroyed. Charlotte keeps the heat herself and calls Complete when it suffices, which ends the
 * frame steps and starts the closing routine.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Snow falls into the cellar. A flake that is dragged takes in all that it touches, and a ball that is large enough warms Charlotte.</summary>
public sealed class Level325Controller : SceneComponent
{
    private const float LeastReach = 1;
    private const float SoundInterval = 0.2f;
    private const float FadeTime = 1;

    /// <summary>How near to her snow is answered by the cast.</summary>
    private const float OfferReach = 3.2f;

    public BoxCollider snowStartRect = null!;
    public Level325SnowParticle snowTemplate = null!;

    /// <summary>The seconds between two flakes.</summary>
    public Vector2 snowInterval;
    public int initialSnowNum;

    /// <summary>The snow that may lie in the air, as the sum of all sizes.</summary>
    public int maxSnowNum;

    /// <summary>Below this height, snow is gone.</summary>
    public float removeY;

    /// <summary>How far snow reaches, in units for each unit of its size.</summary>
    public float snowSizeRatio = 0.1f;
    public int MaxSnowSize = 45;
    public GyroController gyro = null!;
    public int shakeCountForSnow = 3;
    public int maxSnowNumByShaking = 30;
    public Level325Charlotte charlotte = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;

    /// <summary>The closing picture, with a <see cref="Timeline"/> and a <see cref="Shaker"/>.</summary>
    public SceneObject completeScene = null!;

    /// <summary>The two during the timeline, and after it.</summary>
    public List<SceneObject> abelAndCharlotte = [];

    private readonly List<Level325SnowParticle> snows = [];
    private Level325SnowParticle? draggingSnow;

    /// <summary>It goes on warming her when it is let go.</summary>
    private Level325SnowParticle? lastSnow;
    /// <summary>
    /// Seconds left until the next timed flake, counted down in FrameStep.
    /// </summary>
    private float nextTime;
    private int shakeCount;
    private float lastSETime;
    private bool isOffered;

    public bool IsComplete { get; private set; }

    private static Level Level => GameController.Instance.level;

    public void AddSnow()
    {
        Bounds sky = snowStartRect.Bounds;
        Level325SnowParticle snow = snowTemplate.Object.Clone(Object).Get<Level325SnowParticle>()!;
        snow.Transform.Position = new Vector3(Util.RandF(sky.Min.X, sky.Max.X), Util.RandF(sky.Min.Y, sky.Max.Y), 0);
        snow.Object.Active = true;
        snows.Add(snow);
    }

    public void SetNext() => nextTime = Util.RandF(snowInterval);

    public void RemoveAllSnow()
    {
        snows.ForEach(snow => snow.Object.Destroy());
        snows.Clear();
    }

    public void Complete()
    {
        // Set before the routine starts, because Charlotte's FrameStep and the one here both stop
        // on it; so she cannot call this again while the ending plays.
        IsComplete = true;
        StartRoutine(CoComplete());
    }

    protected override void StartStep()
    {
        for (int i = 0; i < initialSnowNum; i++)
        {
            AddSnow();
        }

        SetNext();
    }

    protected override void FrameStep()
    {
        // Without input nothing is added, gathered, warmed or removed here, though flakes go on
        // drifting by their own FrameStep.
        if (IsComplete || Level.disableInput)
        {
            return;
        }

        // Comes before the warming, so that Charlotte is warmed by the place and size the snow has
        // in this frame.
        UpdateInput();
        UpdateSnowWarm();
        if (gyro.UpdateShakeCount(isFirstTime: false))
        {
            shakeCount++;
        }

        // Shakes left over are kept for later: with 3 to a flake, a count of 7 gives two tries and
        // leaves 1. A try is used up even when there is too much snow. This limit counts flakes
        // whatever their size, unlike the timed one below.
        while (shakeCount >= shakeCountForSnow)
        {
            shakeCount -= shakeCountForSnow;
            if (snows.Count < maxSnowNumByShaking)
            {
                AddSnow();
            }
        }

        nextTime -= World.FrameTime;
        if (nextTime <= 0)
        {
            // Merging adds sizes up, so a ball of 20 takes as much room as twenty flakes of size
            // 1. Gathering makes room only when the size limit cuts a ball short.
            if (snows.Sum(snow => snow.Size) < maxSnowNum)
            {
                AddSnow();
            }

            // Drawn anew even if no flake was added, so a full sky is looked at again only after
            // another interval.
            SetNext();
        }

        RemoveFallen();
    }

    private static float Distance(Level325SnowParticle snow, Vector3 point) =>
        Vector2.Distance(new Vector2(snow.Transform.Position.X, snow.Transform.Position.Y), new Vector2(point.X, point.Y));

    private void UpdateInput()
    {
        InputManager input = InputManager.Instance;
        Vector3 finger = Level.TouchPosition() with { Z = 0 };
        switch (input.State)
        {
            case InputManager.TouchState.Down when !input.IsPointerOverUIObject():
                Grab(finger);
                break;
            case InputManager.TouchState.Up or InputManager.TouchState.None: // a pause takes the finger away without an Up
                LetGo();
                break;
            case InputManager.TouchState.Move when draggingSnow is not null:
                draggingSnow.Transform.Position = finger;
                Gather(draggingSnow);
                break;
        }
    }

    private void Grab(Vector3 finger)
    {
        // MinBy gives null when there is no snow. With a ratio of 0.1 a flake of size 1 would
        // reach only 0.1, so LeastReach lets a finger catch it within 1 unit; a ball of 45 is
        // caught within 4.5.
        if (snows.MinBy(snow => Distance(snow, finger)) is { } nearest
            && Distance(nearest, finger) < MathF.Max(nearest.Size * snowSizeRatio, LeastReach))
        {
            draggingSnow = lastSnow = nearest;
            nearest.IsDragging = true;
        }
    }

    private void LetGo()
    {
        draggingSnow?.IsDragging = false;
        draggingSnow = null;
    }

    private void Gather(Level325SnowParticle held)
    {
        Vector3 place = held.Transform.Position;
        // Takes in at most one flake a frame, the nearest. Both sizes count: 20 and 5 at a ratio
        // of 0.1 touch below 2.5 units.
        if (snows.Where(snow => snow != held).MinBy(snow => Distance(snow, place)) is not { } nearest
            || Distance(nearest, place) >= MathF.Max((nearest.Size + held.Size) * snowSizeRatio, LeastReach))
        {
            return;
        }

        // The held one survives and grows. It is also lastSnow, as Grab sets both, so the flake
        // destroyed next is never the one that warms Charlotte.
        held.Merge(nearest, MaxSnowSize);
        nearest.Object.Destroy();
        snows.Remove(nearest);
        if (World.Time - lastSETime >= SoundInterval)
        {
            lastSETime = World.Time;
            Level.PlaySEInList("Marged");
        }
    }

    /// <summary>The cast answers whenever the snow comes near her.</summary>
    private void UpdateSnowWarm()
    {
        if (lastSnow is null)
        {
            return;
        }

        float distance = Distance(lastSnow, charlotte.Transform.Position);
        // Heat is size times frame time, and HeatUp drops portions below 0.7. At 60 frames a
        // second a ball of 45 gives 0.75 and counts, while one of 40 gives 0.67 and does nothing.
        if (distance <= lastSnow.Size * snowSizeRatio)
        {
            charlotte.HeatUp(lastSnow.Size * World.FrameTime);
        }

        bool wasOffered = isOffered;
        isOffered = distance <= OfferReach;
        // Announces only on the step from far to near, not in each frame spent there. Heat was
        // added just above, so a ball that is large enough already answers "Warming" on arrival.
        if (isOffered && !wasOffered)
        {
            Level.Announce(charlotte.currentHeat > 0 ? "Warming" : "TooSmall");
        }
    }

    private void RemoveFallen()
    {
        // FindAll returns a list of its own, so snows can be changed inside the loop.
        foreach (Level325SnowParticle snow in snows.FindAll(snow => snow.Transform.Position.Y < removeY))
        {
            if (snow == draggingSnow)
            {
                LetGo();
            }

            // Forgotten before it is destroyed, or UpdateSnowWarm would go on measuring from a
            // snow that is gone.
            lastSnow = lastSnow == snow ? null : lastSnow;
            snows.Remove(snow);
            snow.Object.Destroy();
        }
    }

    private IEnumerator CoComplete()
    {
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return fade.CoFadeOut(FadeTime);

        // Done while the screen is dark, so that neither the vanishing snow nor the change of
        // scene is seen.
        RemoveAllSnow();
        (world.Active, completeScene.Active) = (false, true);
        Timeline director = completeScene.Get<Timeline>()!;
        yield return null;

        // Held back here, so that the timeline plays only once the picture has faded in.
        director.Stop();
        yield return fade.CoFadeIn(FadeTime);

        yield return GameController.Instance.CoPlayDirector(director, null);
        (abelAndCharlotte[0].Active, abelAndCharlotte[1].Active) = (false, true);
        yield return 0.5f;

        Shaker shaker = completeScene.Get<Shaker>()!;
        shaker.SetShakeLen(0.1f);
        shaker.Enabled = true;
        Level.PlaySEInListLoop("Quake");
        Level.CompleteSpecial(60202);
    }
}
