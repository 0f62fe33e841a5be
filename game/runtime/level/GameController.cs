using Platform.Sounds;
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The controller of the scene in which the levels are played. What runs on it goes on when whoever asked for it is gone.
/// All times are seconds of the game, and stand still with it.</summary>
public class GameController : SceneSingleton<GameController>
{
    /// <summary>Whether the scene brings its own level, which is played alone: no table, no header, no map.</summary>
    public bool isDebugEdit;

    public GameController() => m_dontDestroyOnLoad = false;

    /// <summary>The level that is being played; null while the stage map stands alone.</summary>
    public Level level { get; set; } = null!;

    /// <summary>The template of the level that the player is to play next; none when the stage map is to open.</summary>
    internal static string? NextLevel => LevelMaster.Instance.db.GetLevelData(User.Instance.currentLevel) is { IsBuilt: true } data ? PathOf(data) : null;

    /// <summary>Puts a level in the place of the present one. None follows if its template is not there yet.</summary>
    public void StartLevel(LevelData data)
    {
        DeleteLevel();
        if (data.IsBuilt)
        {
            level = ResourceManager.LoadAndInstantiate(PathOf(data), useCache: false).Get<Level>()!;
        }
    }

    public void DeleteLevel()
    {
        level?.Object.Destroy();
        level = null!;
    }

    /// <summary>Season 2 ends where its last level was.</summary>
    public void ShowEndRoll() => Fader.Fade(30, () =>
    {
        DeleteLevel();
        ResourceManager.LoadAndInstantiate(Common.ENDROLL_PATH, useCache: false);
    });

    /// <summary>Begins the level anew, also one that is in no table.</summary>
    public virtual void ReloadLevel() =>
        GameManager.Instance.ReloadScene(isDebugEdit || level is { data.level: 0 } ? level.Object.Name : "Game");

    /// <summary>The scene can be seen now.</summary>
    public void OnFadeInComplete() => level?.OnFadeInComplete();

    /// <summary>Runs <see cref="CoTimeAction"/> without waiting for it.</summary>
    public void TimeAction(float time, Action<float> action) => StartRoutine(CoTimeAction(time, action));

    /// <summary>Tells the action each frame how much of the time has passed. The last value may be a little above 1; a frame later
    /// there is always one more call with exactly 1.</summary>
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

    /// <summary>Runs <see cref="CoDelayedAction"/> without waiting for it.</summary>
    public void DelayedAction(Action action, float delay) => StartRoutine(CoDelayedAction(action, delay));

    /// <summary>Acts once when the time is over, and never before the next frame.</summary>
    public IEnumerator CoDelayedAction(Action action, float delay)
    {
        yield return delay;
        action();
    }

    /// <summary>Tells the action a value that goes from 0 to 1 and back in the given time, until the routine is stopped.</summary>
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

    /// <summary>Plays a cut-scene to its end. Whatever sounds in it follows the setting for effects.</summary>
    public IEnumerator CoPlayDirector(Timeline director, Action? callback)
    {
        UIManager.Instance?.StopHintButtonBlink();
        if (SoundManager.Instance.IsSeMute())
        {
            director.Object.GetAllBelow<AudioSource>(hiddenToo: true).ForEach(source => source.Volume = 0);
        }

        director.Play();
        do
        {
            yield return null;
        }
        while (!director.IsOver);
        callback?.Invoke();
    }

    /// <summary>Has a cut-scene move the camera of the game by that name.</summary>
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

    /// <summary>Gives all pictures of a thing the orders from a number on, and leaves them in their order. Hidden ones count.</summary>
    public void SortSprites(SceneObject target, int index) => Painter.Renumber<SpriteRenderer>(target, index);

    public void SortSprites(SceneObject target, SortingLayer layerName, int index)
    {
        SortSprites(target, index);
        SortSprites(target, layerName);
    }

    /// <summary>Moves all pictures of a thing to a layer.</summary>
    public void SortSprites(SceneObject target, SortingLayer layerName) =>
        target.GetAllBelow<SpriteRenderer>(hiddenToo: true).ForEach(sprite => sprite.Layer = layerName);

    /// <summary>The same with the effects of the thing, which come before or after its pictures. Hidden ones do not count.</summary>
    public void SortSpritesAndParticles(SceneObject target, int index, bool isParticleBack) =>
        SortSpritesAndParticles(target, index, isParticleBack, hiddenToo: false);

    public void SortSpritesAndParticlesIncludeInactive(SceneObject target, int index, bool isParticleBack) =>
        SortSpritesAndParticles(target, index, isParticleBack, hiddenToo: true);

    /// <summary>Whether the finger touches it in this frame, and no control lies over it.</summary>
    public bool IsTouchDown(Collider col) => InputManager.Instance is { State: InputManager.TouchState.Down } input
        && !input.IsPointerOverUIObject() && col.Bounds.Contains(input.WorldTouchPosition);

    /// <summary>What can be seen while the camera stands in the middle. It is flat: only what lies at depth 0 is in it.</summary>
    public Bounds ScreenBounds()
    {
        (float size, Vector2 screen) = (World.Camera.Size, World.ScreenSize);
        return Bounds.Around(Vector3.Zero, new Vector3(size * screen.X / screen.Y, size, 0));
    }

    /// <summary>Shows a copy of an effect somewhere else.</summary>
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
        level ??= World.Find<Level>()!;
        if (level is not null || isDebugEdit)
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
            if (level is null)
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

    /// <summary>The level waits for the answer.</summary>
    private void AskToQuit(AndroidBackKeyHandler key)
    {
        level?.Pause();
        key.ShowApplicationQuitDialog(() => level?.Resume());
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
