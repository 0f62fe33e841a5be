using Platform.Sounds;
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Loads and holds the level that is being played, and offers helpers to its scripts. Routines that it runs go on when the object that asked
/// for them is hidden or destroyed. All times are seconds of game time, which stands still during a pause.</summary>
public class GameController : SceneSingleton<GameController>
{
    /// <summary>Whether the scene brings its own level, which is played alone: no table, no header, no map.</summary>
    public bool isDebugEdit;

    public GameController() => m_dontDestroyOnLoad = false;

    /// <summary>The level that is being played. What may also run while the stage map stands alone asks <see cref="RunningLevel"/>.</summary>
    public Level level
    {
        get => RunningLevel ?? throw new InvalidOperationException("no level is being played");
        set => RunningLevel = value;
    }

    /// <summary>The level that is being played, or null while the stage map stands alone.</summary>
    public Level? RunningLevel { get; private set; }

    /// <summary>The template of the level that the player is to play next; none when the stage map is to open.</summary>
    internal static string? NextLevel => LevelMaster.Instance.db.GetLevelData(User.Instance.currentLevel) is { } data ? PathOf(data) : null;

    /// <summary>Replaces the present level with another.</summary>
    public void StartLevel(LevelData data)
    {
        DeleteLevel();
        level = ResourceManager.LoadAndInstantiate(PathOf(data), useCache: false).Get<Level>()!;
    }

    /// <summary>It is hidden at once, so that nothing in it moves without its level for the rest of the frame.</summary>
    public void DeleteLevel()
    {
        RunningLevel?.Object.Active = false;
        RunningLevel?.Object.Destroy();
        RunningLevel = null;
    }

    /// <summary>Fades out, removes the level and shows the credits of season 2.</summary>
    public void ShowEndRoll() => Fader.Fade(30, () =>
    {
        DeleteLevel();
        ResourceManager.LoadAndInstantiate(Common.ENDROLL_PATH, useCache: false);
    });

    /// <summary>Restarts the level. One that is not in the level table is reloaded by the name of its scene.</summary>
    public virtual void ReloadLevel() =>
        GameManager.Instance.ReloadScene(isDebugEdit || RunningLevel is { data.level: 0 } ? level.Object.Name : "Game");

    /// <summary>Called when the screen has faded in.</summary>
    public void OnFadeInComplete()
    {
        if (StageMap.ForceShowGate)
        {
            StageMap.ForceShowGate = false;
            UIManager.Instance.ShowMap(isShowCloseButton: true);
        }
        else
        {
            RunningLevel?.OnFadeInComplete();
        }

        if (World.IsSeen && RunningLevel is { data.stage: > 0 })
        {
            MapImages.Prepare(level.data);
        }
    }

    /// <summary>Runs <see cref="CoTimeAction"/> without waiting for it.</summary>
    public void TimeAction(float time, Action<float> action) => StartRoutine(CoTimeAction(time, action));

    /// <summary>Calls the action each frame with the share of the time that has passed. The last share may be a little above 1; one frame later a
    /// final call always passes exactly 1.</summary>
    public IEnumerator CoTimeAction(float time, Action<float> action)
    {
        float t = 0;
        while (t < time)
        {
            t += World.FrameTime;
            action(t / time);
            yield return null;
        }

        action(1);
    }

    /// <summary>Moves a thing evenly and in a straight line to a place in the world.</summary>
    public IEnumerator CoMove(Transform thing, Vector3 to, float time)
    {
        Vector3 from = thing.Position;
        return CoTimeAction(time, t => thing.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
    }

    /// <summary>Runs <see cref="CoDelayedAction"/> without waiting for it.</summary>
    public void DelayedAction(Action action, float delay) => StartRoutine(CoDelayedAction(action, delay));

    /// <summary>Calls the action after the delay, and never before the next frame.</summary>
    public IEnumerator CoDelayedAction(Action action, float delay)
    {
        yield return delay;
        action();
    }

    /// <summary>Calls the action each frame with a value that goes from 0 to 1 and back within the time, until the routine is stopped.</summary>
    public IEnumerator CoBoundAction(float time, Action<float> action)
    {
        float t = 0;
        while (true)
        {
            t = (t + World.FrameTime) % time;
            float u = t / time;
            action(u < 0.5f ? 2 * u : 1 - (2 * (u - 0.5f)));
            yield return null;
        }
    }

    /// <summary>Runs <see cref="CoPlayDirector"/> without waiting for it.</summary>
    public void PlayDirector(Timeline director, Action? callback) => StartRoutine(CoPlayDirector(director, callback));

    /// <summary>Plays a timeline to its end and calls back.</summary>
    public IEnumerator CoPlayDirector(Timeline director, Action? callback)
    {
        UIManager.Instance?.StopHintButtonBlink();
        director.Play();
        do
        {
            yield return null;
        }
        while (!director.IsOver);
        callback?.Invoke();
    }

    /// <summary>Makes the timeline's keys for <paramref name="streamName"/> move the main camera.</summary>
    public void SetupTrackBindingToMainCamera(Timeline director, string streamName) => director.Bind(streamName, World.Camera.Object);

    /// <summary>Plays a state from its start.</summary>
    public void PlayAnimation(ClipPlayer? anim, string key) => anim?.Play(key);

    public void PlayVibration(Vibration.Mode mode)
    {
        if (SoundManager.Instance.IsVibrationOn)
        {
            Vibration.Play(mode);
        }
    }

    public void VibrationPop() => PlayVibration(Vibration.Mode.Pop);

    public void VibrationPeek() => PlayVibration(Vibration.Mode.Peek);

    public void VibrationNope() => PlayVibration(Vibration.Mode.Nope);

    public void SoundAndVibration(string sound, Vibration.Mode vibration)
    {
        SoundManager.Instance.PlaySE(sound);
        PlayVibration(vibration);
    }

    public void SoundAndVibration(Sound sound, Vibration.Mode vibration)
    {
        SoundManager.Instance.PlaySE(sound);
        PlayVibration(vibration);
    }

    /// <summary>Renumbers all pictures of an object, hidden ones too, from <paramref name="index"/> on, keeping their order among
    /// themselves.</summary>
    public void SortSprites(SceneObject target, int index) => Painter.Renumber<SpriteRenderer>(target, index);

    public void SortSprites(SceneObject target, SortingLayer layerName, int index)
    {
        SortSprites(target, index);
        SortSprites(target, layerName);
    }

    /// <summary>Moves all pictures of an object to a drawing layer.</summary>
    public void SortSprites(SceneObject target, SortingLayer layerName) =>
        target.GetAllBelow<SpriteRenderer>(hiddenToo: true).ForEach(sprite => sprite.Layer = layerName);

    /// <summary>Renumbers the shown pictures and particles of an object, with the particles behind or in front of the pictures.</summary>
    public void SortSpritesAndParticles(SceneObject target, int index, bool isParticleBack) =>
        SortSpritesAndParticles(target, index, isParticleBack, hiddenToo: false);

    public void SortSpritesAndParticlesIncludeInactive(SceneObject target, int index, bool isParticleBack) =>
        SortSpritesAndParticles(target, index, isParticleBack, hiddenToo: true);

    /// <summary>Whether a finger comes down on the collider in this frame, with no screen control over it.</summary>
    public bool IsTouchDown(Collider col) => InputManager.Instance is { State: InputManager.TouchState.Down } input
        && !input.IsPointerOverUIObject() && col.Bounds.Contains(input.WorldTouchPosition);

    /// <summary>The part of the world that a camera at the origin sees. It has no depth, so it contains only points with z = 0.</summary>
    public Bounds ScreenBounds()
    {
        (float size, Vector2 screen) = (World.Camera.Size, World.ScreenSize);
        return Bounds.Around(Vector3.Zero, new Vector3(size * screen.X / screen.Y, size, 0));
    }

    /// <summary>Shows a copy of an effect at a position in the world.</summary>
    public SceneObject ShowParticle(SceneObject template, Vector3 pos)
    {
        SceneObject copy = template.Clone();
        copy.Transform.Position = pos with { Z = 0 };
        copy.Active = true;
        return copy;
    }

    protected override void Init()
    {
        if (Get<AndroidBackKeyHandler>() is { } key)
        {
            (key.CallOnce, key.BackKeyAction) = (false, () => AskToQuit(key));
        }
    }

    /// <summary>Opens the level that the player is to play, unless there is one already. Without a level, or with one that is damaged, the
    /// stage map opens.</summary>
    protected override void StartStep()
    {
        RunningLevel ??= World.Find<Level>();
        if (RunningLevel is not null || isDebugEdit)
        {
            return;
        }

        try
        {
            if (LevelMaster.Instance.db.GetLevelData(User.Instance.currentLevel) is { } data)
            {
                StartLevel(data);
            }
        }
        finally
        {
            if (RunningLevel is null)
            {
                OpenMap();
            }
        }
    }

    private static void OpenMap()
    {
        SoundManager.Instance.PlayBGM(User.Instance.GetLatestLevel?.stage switch
        {
            133 or 172 => 13,
            138 => 16,
            178 or 191 => 4,
            _ => 1,
        });
        UIManager.Instance?.ShowMap(isShowCloseButton: true);
    }

    /// <summary>Asks whether to quit the game, and pauses the level meanwhile.</summary>
    private void AskToQuit(AndroidBackKeyHandler key)
    {
        RunningLevel?.Pause();
        key.ShowApplicationQuitDialog(() => RunningLevel?.Resume());
    }

    private static string PathOf(LevelData data) => $"Levels/Level{data.level}";

    private static void SortSpritesAndParticles(SceneObject target, int index, bool isParticleBack, bool hiddenToo)
    {
        index = isParticleBack ? Painter.Renumber<Particles>(target, index, hiddenToo) : index;
        index = Painter.Renumber<SpriteRenderer>(target, index, hiddenToo);
        if (!isParticleBack)
        {
            Painter.Renumber<Particles>(target, index, hiddenToo);
        }
    }
}
