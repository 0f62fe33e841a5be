using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Platform.Scene;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Lets the world be heard. Without a sound card all is silent until there is one.</summary>
internal sealed unsafe class Speaker : IDisposable
{
    /// <summary>How many samples a sound server gets ahead: 70 ms bridge the waits of a busy machine, and a click is still heard within 100 ms.</summary>
    private const string Ahead = "3072";

    private readonly World world;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;

    public Speaker(World world)
    {
        this.world = world;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Does nothing if there is sound already: SDL itself follows the player from the loudspeakers to the headphones.</summary>
    public void Open()
    {
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
        {
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"); // the others would complain to the terminal
        }

        if (stream is null && Connect())
        {
            if (SDL_GetCurrentAudioDriver() is "pulseaudio" or "pipewire")
            {
                SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, Ahead); // without a server, two buffers of the usual size lie before the card
            }

            SDL_AudioSpec spec = new() { format = SDL_AUDIO_F32, channels = 2, freq = Platform.Sounds.Mixer.SampleRate };
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Fill, GCHandle.ToIntPtr(self));
            SDL_ResumeAudioStreamDevice(stream);
        }
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        self.Free();
    }

    /// <summary>A thread that watches for new devices begins here, and shares a lock with the one that feeds the music. As a round-robin thread it
    /// does not take the lowest priority, with which it would keep that lock on a busy machine and get no turn to give it back.</summary>
    private static bool Connect()
    {
        SDL_SetHint(SDL_HINT_THREAD_PRIORITY_POLICY, "rr");
        bool isConnected = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        SDL_ResetHint(SDL_HINT_THREAD_PRIORITY_POLICY);
        return isConnected;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint speaker, SDL_AudioStream* stream, int missing, int wanted)
    {
        World world = ((Speaker)GCHandle.FromIntPtr(speaker).Target!).world;
        world.Mixer.IsSilenced = world.Device.IsSilenced;
        Span<float> samples = stackalloc float[1024];
        for (; missing > 0; missing -= samples.Length * sizeof(float))
        {
            world.Mixer.Read(samples);
            fixed (float* first = samples)
            {
                SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(float));
            }
        }
    }
}
