/*
 * Checks sounds from their text files to the samples that the mixer gives out. The constructor
 * opens a scene with three sources, prepares their clips and runs one frame; tests then play,
 * pause or hide them. Time passes in two separate ways: world.Run moves the sources on by frames,
 * while Listen draws samples from the mixer, so a test that looks at both has to do both.
 */
using System.Numerics;
using Platform.Scene;
using Platform.Sounds;
using Xunit;

namespace Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Tone is in both sound files and Hum only in the shared one, so a lookup shows which file it
    /// used. Hum starts hidden, so that it does not play before a test shows it.
    /// </summary>
    private readonly Files files = new(
        ("Band.scene", """
            <object>
              <AudioSource clip="Tone"/>
              <object name="Hum" hidden="true"><AudioSource clip="Hum" loop="true" playWhenShown="true"/></object>
              <object name="Music"><AudioSource clip="07"/></object>
            </object>
            """),
        ("Figure.scene", "<object><ClipPlayer><clip name=\"Default\"><key at=\"0\" sound=\"Tone\"/></clip></ClipPlayer></object>"),
        ("Band.sounds", "[Tone] only here\nsine 440  for .5  release .01"),
        ("Shared.sounds", "[Tone]\nsine 880  decay .1\n[Hum]\nloop 1\nsine 100  for 3\n[lute]\nsine x1  decay .5"),
        ("07-slow-waltz.score", "tempo 240\nform |: A\nmelody = lute\n[A]\nchords | C | C |\nmelody | C5/4 D E F | G F E D |"));

    private readonly World world;
    private readonly AudioSource tone;
    private readonly AudioSource hum;
    private readonly AudioSource music;

    public SoundTests()
    {
        SceneObject band = files.Open("Band");
        world = files.World;
        tone = band.Get<AudioSource>()!;
        hum = band.FindBelow("Hum")!.Get<AudioSource>()!;
        music = band.FindBelow("Music")!.Get<AudioSource>()!;
        tone.Clip!.Prepare();
        hum.Clip!.Prepare();
        music.Clip!.Prepare();
        world.Run(1);
    }

    public void Dispose() => files.Dispose();

    /// <summary>
    /// A name with the scene in front finds the scene's own sound first and falls back to the
    /// shared one, as Band/Hum does. A score is found by its number or by the rest of its name.
    /// </summary>
    [Theory]
    [InlineData("Tone", "Tone")]
    [InlineData("Band/Tone", "Band/Tone")]
    [InlineData("Band/Hum", "Hum")]
    [InlineData("07", "07-slow-waltz")]
    [InlineData("slow-waltz", "07-slow-waltz")]
    [InlineData("Nonsense", null)]
    public void A_scene_has_sounds_of_its_own_besides_the_shared_ones(string path, string? found) =>
        Assert.Equal(found, files.Content.Sound(path)?.Name);

    [Fact]
    public void A_figure_sounds_as_the_scene_it_plays_in_has_it()
    {
        List<string> heard = [];
        // Takes the place of the usual playing, so only names are gathered.
        world.PlaySound = sound => heard.Add(sound.Name);
        // Opened by itself, the figure plays the shared Tone; its clone below an object of Band
        // plays the one of Band. The key at 0 sounds without a frame being run.
        files.Open("Figure").Clone(tone.Object);
        Assert.Equal(["Tone", "Band/Tone"], heard);
    }

    /// <summary>Nobody reads the samples here, as on a machine without a sound card.</summary>
    [Fact]
    public void A_sound_is_over_after_its_frames_while_time_stands_still_but_not_while_it_is_paused()
    {
        // Rounded up, since a sound that ends within a frame lasts until that frame is over.
        int length = (int)MathF.Ceiling(tone.Clip!.Length * World.FramesPerSecond);
        world.TimeScale = 0;
        tone.Play();
        music.Play();
        world.Run(10);
        tone.Pause();
        Assert.False(tone.IsPlaying);
        world.Run(100);
        tone.Resume();
        // With the 10 frames before the pause this makes length - 1, so one frame is left. The 100
        // paused frames do not count.
        world.Run(length - 11);
        Assert.True(tone.IsPlaying);
        world.Run(1);
        Assert.Equal((false, true), (tone.IsPlaying, music.IsPlaying));
    }

    [Fact]
    public void A_source_may_begin_when_it_is_shown_and_is_silent_when_hidden()
    {
        Assert.False(hum.IsPlaying);
        hum.Object.Active = true;
        world.Run(200);
        Assert.True(hum.IsPlaying);
        hum.Object.Active = false;
        Assert.False(hum.IsPlaying);
        // Playing a hidden source does nothing.
        hum.Play();
        Assert.False(hum.IsPlaying);
        // What is still fading out goes by here; after that there must be silence.
        Listen(0.1);
        Assert.Equal(0, Listen(0.1).Max());
    }

    /// <summary>A hum of 100 Hz never rises faster than its own wave, unless something clicks.</summary>
    [Fact]
    public void Nothing_clicks_when_a_sound_begins_repeats_changes_or_stops()
    {
        hum.Object.Active = true;
        List<float> heard = [];
        foreach (Action change in (Action[])[() => { }, () => hum.Volume = 0.3f, hum.Pause, hum.Resume, () => hum.Mute = true, () => hum.Mute = false,
            () => world.Mixer.IsPaused = true, () => world.Mixer.IsPaused = false,
            () => world.Mixer.IsSilenced = true, () => world.Mixer.IsSilenced = false, hum.Play, hum.Stop])
        {
            change();
            world.Run(1);
            // All pieces are joined in one list, so a jump between two of them shows as well.
            heard.AddRange(Listen(0.33));
        }

        float peak = heard.Max();
        float steepest = heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(b - a)).Max();
        Assert.InRange(peak, 0.1f, 0.6f);
        // A sine of 100 Hz changes by at most its peak times 2π * 100 / SampleRate from one sample
        // to the next; half as much again is allowed.
        Assert.InRange(steepest, 0, peak * 1.5f * MathF.Tau * 100 / Mixer.SampleRate);
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Sixteen_sounds_are_heard_together_and_never_too_loud()
    {
        // From 200 to 3200 Hz, so that each voice can be told apart by its pitch.
        int[] pitches = [.. Enumerable.Range(1, 16).Select(i => i * 200)];
        using Files choir = new(("Choir.sounds", string.Concat(pitches.Select(pitch => $"[{pitch}]\nloop 1\nsine {pitch}  for 3\n"))));
        foreach (int pitch in pitches)
        {
            Sound voice = choir.Content.Sound($"{pitch}")!;
            voice.Prepare();
            choir.World.PlaySound(voice);
        }

        var heard = new float[Mixer.SampleRate];
        choir.World.Mixer.Read(heard);
        Assert.InRange(heard.Max(MathF.Abs), 0.5f, 0.96f);
        foreach (int pitch in pitches)
        {
            Complex wave = 0;
            for (int i = 0; i < 4410; i++)
            {
                // Measures how much of one pitch is in the sound, by a Fourier sum. Counting back
                // from the end in steps of two stays in one channel, and the factor 2 / 4410 makes
                // the result the height of the wave.
                wave += heard[^(2 * i + 1)] * Complex.FromPolarCoordinates(2.0 / 4410, Math.Tau * pitch * i / Mixer.SampleRate);
            }

            Assert.InRange(wave.Magnitude, 0.02, 1);
        }
    }

    [Fact]
    public void An_effect_that_two_things_play_at_once_is_as_loud_as_one()
    {
        tone.Clip!.Prepare();
        float loudest = Hear(1);
        Assert.InRange(loudest, 0.1f, 0.6f);
        // Two equal waves added up would be twice as high.
        Assert.Equal(loudest, Hear(2), 0.001f);

        float Hear(int times)
        {
            for (int i = 0; i < times; i++)
            {
                world.PlaySound(tone.Clip);
            }

            // The extra 0.1 seconds let the sound end, so that nothing of it runs into the next
            // call.
            return Listen(tone.Clip.Length + 0.1).Max();
        }
    }

    [Fact]
    public void Music_plays_on_over_its_end()
    {
        music.Play();
        // The score has eight quarter notes, which at tempo 240 last 2 seconds, so 6 seconds reach
        // well past its end.
        for (int second = 0; second < 6; second++)
        {
            Assert.InRange(Listen(1).Max(), 0.01f, 1);
        }
    }

    [Fact]
    public void Every_mistake_in_a_file_is_told_with_its_line()
    {
        using Files wrong = new(("Wrong.sounds", "[Bang]\nsine 100  volume 3\n\n[Boom]\nnoise  band"));
        string told = Assert.Throws<FormatException>(() => wrong.Content.Sound("Bang")).Message;
        Assert.Contains("Wrong.sounds:2: unknown setting \"volume\"", told);
        // Only Bang was asked for, yet the mistake in Boom is told in the same message.
        Assert.Contains("Wrong.sounds:5: the line ends too early", told);

        using Files right = new(("Right.sounds", "[Bang]\nsine 100"), ("Door.scene", "<object><AudioSource clip=\"Bnag\"/></object>"));
        told = Assert.Throws<FormatException>(() => right.Open("Door")).Message;
        Assert.Equal("Door.scene:1: there is no sound Bnag; did you mean 'Bang'?", told);
    }

    /// <summary>What the left speaker gives out next.</summary>
    private float[] Listen(double seconds)
    {
        // Left and right samples take turns, so twice as many are read and the even ones kept.
        // Each call goes on where the last one stopped.
        var samples = new float[2 * (int)(seconds * Mixer.SampleRate)];
        world.Mixer.Read(samples);
        return [.. samples.Where((_, i) => i % 2 == 0)];
    }
}
