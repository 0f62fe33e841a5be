using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Platform.Scene;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Lets the world be heard. Without a sound card all is silent until there is one.</summary>
internal sealed unsafe class Speaker : IDisposable
{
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

        if (stream is null && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint speaker, SDL_AudioStream* stream, int missing, int wanted)
    {
        World world = ((Speaker)GCHandle.FromIntPtr(speaker).Target!).world;
        Span<float> samples = stackalloc float[1024];
        for (; missing > 0; missing -= samples.Length * sizeof(float))
        {
            world.Mixer.Read(samples);
            if (world.Device.IsSilenced)
            {
                samples.Clear();
            }

            fixed (float* first = samples)
            {
                SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(float));
            }
        }
    }
}
