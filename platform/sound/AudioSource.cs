using Platform.Scene;

namespace Platform.Sounds;

/// <summary>Lets an object sound, also while time stands still. Hidden, it falls silent. What it plays is over after so many
/// frames, whether there is a sound card or not.</summary>
public sealed class AudioSource : SceneComponent
{
    public Sound? Clip;

    /// <summary>Whether an effect begins again at its end; music always does.</summary>
    public bool Loop;

    /// <summary>From 0 to 1, and then as loud as the player has set all sounds of its kind.</summary>
    public float Volume = 1;

    public bool Mute;

    /// <summary>Whether it begins by itself when it is shown.</summary>
    public bool PlayWhenShown;

    private Playback? playback;
    private bool isDue;
    private int begin;
    private int? pause;

    /// <summary>Whether it is neither over nor paused.</summary>
    public bool IsPlaying => playback is not null && pause is null
        && (playback.Loops || World.FrameCount == begin || Position < playback.Sound.Length);

    /// <summary>The seconds since it has begun, without its pauses.</summary>
    public float Position => playback is null ? 0 : (float)((pause ?? World.FrameCount) - begin) / World.FramesPerSecond;

    private float Loudness => Mute ? 0 : Math.Clamp(Volume, 0, 1) * World.Mixer.VolumeOf(Clip);

    /// <summary>Plays its clip from the beginning.</summary>
    public void Play()
    {
        Stop();
        if (IsOn && Clip is not null)
        {
            begin = World.FrameCount;
            playback = World.Mixer.Play(Clip, Loop, Loudness);
        }
    }

    public void Stop()
    {
        if (playback is not null)
        {
            playback.IsStopped = true;
        }

        (playback, pause) = (null, null);
    }

    public void Pause()
    {
        if (IsPlaying)
        {
            playback!.IsPaused = true;
            pause = World.FrameCount;
        }
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Resume()
    {
        if (pause is { } frame)
        {
            playback!.IsPaused = false;
            begin += World.FrameCount - frame;
            pause = null;
        }
    }

    protected override void EnableStep() => isDue = true;

    /// <summary>Scripts have had their say on the volume by now.</summary>
    protected internal override void LateFrameStep()
    {
        if (isDue && PlayWhenShown && playback is null)
        {
            Play();
        }

        isDue = false;
        if (playback is not null)
        {
            playback.Volume = Loudness;
        }
    }

    protected override void DisableStep() => Stop();
}
