/*
 * Checks the sound manager: one music track chosen by number, up to eight effects at once, and
 * mute switches that are kept in the preferences. Effects and scores are written as text, so the
 * tests need no recordings. Most tests ask the manager what is playing, while the last one reads
 * samples from the mixer to learn what can really be heard. Open adds a new manager to the world
 * of the test.
 */
using Platform.Scene;
using Platform.Sounds;
using Quorvik.Engine;
using Xunit;

namespace Tests;

public sealed class SoundManagerTests : IDisposable
{
    /// <summary>
    /// There are nine effects, one more than can sound together. The scores are asked for by the
    /// number that begins their names, here 0 and 12.
    /// </summary>
    private readonly Files files = new(
        ("Effects.sounds", string.Concat(Enumerable.Range(1, 9).Select(i => $"[Hit{i}]\nsine 440  for 1\n")) + "[lute]\nsine x1  decay .5"),
        ("00-road.score", "tempo 240\nform |: A\nmelody = lute\n[A]\nchords | C |\nmelody | C5/4 D E F |"),
        ("12-fair.score", "tempo 240\nform |: A\nmelody = lute\n[A]\nchords | C |\nmelody | C5/4 D E F |"));

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Fact]
    public void A_track_goes_on_until_another_number_is_asked_for()
    {
        SoundManager sounds = Open();
        AudioSource music = sounds.Get<AudioSource>()!;
        (int Ask, int Expected, bool IsNew)[] requests = [(12, 12, true), (12, 12, false), (-1, 12, false), (0, 0, true), (25, -1, false), (0, 0, true)];
        // Asking for 12 again or for -1 lets the track go on. 25 has no score, so the music stops
        // and the index becomes -1, and 0 then starts afresh.
        foreach ((int ask, int expected, bool isNew) in requests)
        {
            // The frame moves a playing track on, so that a position of 0 afterwards proves a new
            // start.
            World.Frame();
            sounds.PlayBGM(ask);
            Assert.Equal((expected, expected >= 0), (sounds.CurrentBGMIndex, music.IsPlaying));
            Assert.Equal(isNew || expected < 0, music.Position == 0);
        }

        sounds.PauseBGM();
        // Asking for the paused track must not wake it; only resuming does.
        sounds.PlayBGM(0);
        Assert.False(music.IsPlaying);
        sounds.ResumeBGM();
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Eight_effects_sound_at_once_and_a_ninth_takes_the_place_of_the_first()
    {
        SoundManager sounds = Open();
        for (int i = 1; i <= 9; i++)
        {
            sounds.PlaySE($"Hit{i}");
        }

        // Names without a sound must not take a place, or Hit2 would be missing below.
        sounds.PlaySE("Nonsense");
        sounds.PlaySE("");
        Assert.Equal("2 3 4 5 6 7 8 9", Heard(sounds));
        sounds.StopSE("Hit4");
        // Stopping Hit4 has freed a place, so Hit1 returns without pushing out Hit2.
        sounds.PlaySE("Hit1");
        Assert.Equal("1 2 3 5 6 7 8 9", Heard(sounds));
        sounds.StopAllSE();
        Assert.Equal("", Heard(sounds));
    }

    [Theory]
    [InlineData(true, 0, 0)]
    [InlineData(false, 1, 1)]
    public void What_is_muted_stays_so_in_the_next_game(bool isSimple, float volume, int mute)
    {
        SoundManager sounds = Open();
        sounds.isSimpleStyle = isSimple;
        sounds.SetBGMMute(true);
        sounds.SetSeMute(true);
        sounds.SetVibration(false);
        // The simple style stores a muted effect switch as volume 0 and leaves the mute value at
        // 0; the other style keeps the volume and stores 1.
        Assert.Equal((volume, mute), (World.Preferences.GetFloat("SoundSetting_Se_Volume", 1), World.Preferences.GetInt("SoundSetting_Se_Mute")));

        // The new world shares only content and preferences with the old one, as a later start of
        // the game would.
        World again = new(files.Content) { Preferences = World.Preferences };
        SoundManager next = again.Add(new SceneObject("Framework")).Add<SoundManager>();
        next.isSimpleStyle = isSimple;
        Assert.Equal((true, true, false), (next.IsBGMMute(), next.IsSeMute(), next.IsVibrationOn));
        next.PlaySE("Hit1");
        // In the simple style a muted effect still plays, only without volume; in the other it
        // does not start.
        Assert.Equal(isSimple, next.IsSEPlaying("Hit1"));
    }

    /// <summary>Rain, a flood or the sea sounds by itself, and its script sets its volume. It need not know of the switch.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void All_sounds_obey_the_switch_at_once(bool isSimple)
    {
        SoundManager sounds = Open();
        sounds.isSimpleStyle = isSimple;
        AudioSource rain = World.Add(new SceneObject("Rain")).Add<AudioSource>();
        (rain.Clip, rain.Loop) = (World.Content.Sound("Hit1")!, true);
        // Both sounds are prepared before they are played, since Listen reads the mixer right
        // after a single frame.
        rain.Clip.Prepare();
        World.Content.Sound("Hit2")!.Prepare();
        sounds.SetSeMute(true);
        rain.Play();
        sounds.PlaySE("Hit2");
        Assert.Equal((0, 0), Listen());
        World.TimeScale = 0; // as under the settings
        sounds.SetSeMute(false);
        Assert.InRange(Listen().Afterwards, 0.1f, 1);
        sounds.SetSeMute(true);
        // A script that sets the volume during the mute must not make the sound heard again.
        rain.Volume = 0.5f;
        Assert.Equal(0, Listen().Afterwards);
        sounds.SetBGMMute(true);
        sounds.SetSeMute(false);
        // Muting the music does not touch the rain. Its volume is now 0.5, so the lower bound is
        // half of the earlier 0.1.
        Assert.InRange(Listen().Afterwards, 0.05f, 1);
        Assert.True(rain.IsPlaying);
    }

    /// <summary>How loud the next frame begins, and how loud it is 20 ms later.</summary>
    private (float AtOnce, float Afterwards) Listen()
    {
        World.Frame();
        // A 25th of a second's samples fills 20 ms when two channels are interleaved. The second
        // read goes on where the first one ended.
        var samples = new float[Mixer.SampleRate / 25];
        World.Mixer.Read(samples);
        float atOnce = samples.Max(MathF.Abs);
        World.Mixer.Read(samples);
        return (atOnce, samples.Max(MathF.Abs));
    }

    private static string Heard(SoundManager sounds) =>
        string.Join(' ', Enumerable.Range(1, 9).Where(i => sounds.IsSEPlaying($"Hit{i}")));

    private SoundManager Open() => World.Add(new SceneObject("Framework")).Add<SoundManager>();
}
