using Platform.Sounds;

namespace Quorvik.Engine;

/// <summary>Plays one music track and up to eight effects at once. What the player has set holds for these and for all other sounds of the scene.</summary>
public sealed class SoundManager : SceneSingleton<SoundManager>
{
    /// <summary>Whether muting is the same as a volume of 0. Then what is muted still plays, unheard.</summary>
    public bool isSimpleStyle = true;

    private const int MAX_SE_AUDIOSOURCE = 8;
    private const int NO_BGM_INDEX = -1;

    private readonly List<AudioSource> seSources = [];
    private AudioSource bgmSource = null!;
    private SoundSettings settings = null!;

    public int CurrentBGMIndex { get; private set; } = NO_BGM_INDEX;

    /// <summary>The level that is being played. An effect that is asked for by name is first looked for among its own sounds.</summary>
    public SceneObject? Scene { get => field == null ? null : field; set; }

    public bool IsVibrationOn => settings.isVibration;

    /// <summary>Plays the track of that number. One that is playing already goes on; a number without a track stops the music.</summary>
    public void PlayBGM(int index)
    {
        if (index == NO_BGM_INDEX || settings.isBGMMute)
        {
            return;
        }

        Sound? track = World.Content.Sound($"{index:00}");
        if (track is null)
        {
            StopBGM();
        }
        else if (bgmSource.Clip != track)
        {
            bgmSource.Clip = track;
            bgmSource.Play();
            CurrentBGMIndex = index;
        }
    }

    public void StopBGM()
    {
        bgmSource.Stop();
        bgmSource.Clip = null;
        CurrentBGMIndex = NO_BGM_INDEX;
    }

    public void PauseBGM() => bgmSource.Pause();

    public void ResumeBGM() => bgmSource.Resume();

    /// <summary>Plays an effect; one that is not there is silent, and a slip.</summary>
    public void PlaySE(string? name)
    {
        if (Find(name) is { } clip)
        {
            PlaySE(clip);
        }
        else
        {
            World.MissSound(name);
        }
    }

    public void PlaySE(Sound clip)
    {
        if (!settings.isSeMute)
        {
            AudioSource source = GetFreeSESource();
            source.Clip = clip;
            source.Play();
        }
    }

    public void StopAllSE() => seSources.ForEach(source => source.Stop());

    public void StopSE(string name) => StopSE(Find(name));

    public void StopSE(Sound? clip) => seSources.FindAll(source => source.Clip == clip).ForEach(source => source.Stop());

    /// <summary>For what is heard as long as something moves: plays it again only when it has ended.</summary>
    public void KeepSEPlaying(string name)
    {
        if (!IsSEPlaying(name))
        {
            PlaySE(name);
        }
    }

    public bool IsSEPlaying(string name) => Find(name) is { } clip && IsSEPlaying(clip);

    public bool IsSEPlaying(Sound clip)
    {
        foreach (AudioSource source in seSources)
        {
            if (source.Clip == clip && source.IsPlaying)
            {
                return true;
            }
        }

        return false;
    }

    public void SetBGMVolume(float volume)
    {
        settings.bgmVolume = volume;
        UpdateSettings();
    }

    public void SetSeVolume(float volume)
    {
        settings.seVolume = volume;
        UpdateSettings();
    }

    public void SetBGMMute(bool mute)
    {
        if (isSimpleStyle)
        {
            SetBGMVolume(mute ? 0 : 1);
        }
        else
        {
            settings.isBGMMute = mute;
            UpdateSettings();
        }
    }

    public void SetSeMute(bool mute)
    {
        if (isSimpleStyle)
        {
            SetSeVolume(mute ? 0 : 1);
        }
        else
        {
            settings.isSeMute = mute;
            UpdateSettings();
        }
    }

    public bool IsBGMMute() => isSimpleStyle ? settings.bgmVolume <= 0 : settings.isBGMMute;

    /// <summary>Nobody has to ask this before he plays a sound: all obey.</summary>
    public bool IsSeMute() => isSimpleStyle ? settings.seVolume <= 0 : settings.isSeMute;

    public void SetVibration(bool on) => settings.isVibration = on;

    protected override void Init()
    {
        settings = new SoundSettings(World.Preferences);
        bgmSource = Object.Add<AudioSource>();
        UpdateSettings();
        World.PlaySound = PlaySE;
    }

    private Sound? Find(string? name) => string.IsNullOrEmpty(name) ? null : World.Content.Sound(name, Scene);

    private void UpdateSettings()
    {
        World.Mixer.MusicVolume = settings.isBGMMute ? 0 : settings.bgmVolume;
        World.Mixer.EffectVolume = settings.isSeMute ? 0 : settings.seVolume;
    }

    /// <summary>When all are busy, the first one breaks off.</summary>
    private AudioSource GetFreeSESource()
    {
        AudioSource? free = seSources.Find(source => !source.IsPlaying);
        if (free is null && seSources.Count < MAX_SE_AUDIOSOURCE)
        {
            free = Object.Add<AudioSource>();
            seSources.Add(free);
        }

        return free ?? seSources[0];
    }
}
