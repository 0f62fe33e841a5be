using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using SDL;
using Tamsel;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Plays in a window until the player leaves. The curtain hangs there at once, and opens when the first scene is ready.</summary>
internal sealed partial class Theatre : IDisposable
{
    /// <summary>From this size on, the C library of Linux gives the memory of a picture back as soon as it is freed.</summary>
    private const int SmallestReturned = 128 * 1024;

    private const int MmapThreshold = -3;

    private readonly Content content;
    private readonly Window window;
    private readonly World world;
    private readonly View view;
    private readonly Speaker speaker;
    private readonly Controls controls;
    private readonly TimeSpan start;
    private readonly HashSet<string> problems = [];
    private readonly Pace pace = new();
    private readonly GCHandle self;
    private ScriptedPlayer? actor;
    private (TimeSpan Clock, TimeSpan Work) playable;
    private TimeSpan work;
    private int pictures;
    private bool isOpen;
    private bool isCurtainOpen;
    private bool isOver;

    /// <param name="keepsProgress">Whether the player goes on next time where he has left.</param>
    /// <exception cref="PlatformNotSupportedException">There is no display.</exception>
    public Theatre(bool keepsProgress)
    {
        if (OperatingSystem.IsLinux())
        {
            _ = SetAllocation(MmapThreshold, SmallestReturned);
        }

        Task<Content> reading = Task.Run(FindContent);
        SDL_SetAppMetadata(Window.Title, null, null);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new PlatformNotSupportedException($"There is no display to play on: {SDL_GetError()}.");
        }

        string folder = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "AbelsPaperTheatre");
        Preferences preferences = new(Path.Combine(folder, "settings"));
        SDL_Rect place = Window.FindPlace(preferences);
        Task<SceneObject> Paint(string name) => Task.Run(async () =>
        {
            (await reading).PixelDensity = Window.StageIn(new(place.w, place.h)).Height / View.ArtHeight;
            return Prepare(await reading, name);
        });
        (Task<SceneObject> curtain, Task<SceneObject> house) = (Paint("Curtain"), Paint("Proscenium"));
        window = new Window(preferences, place);
        content = reading.GetAwaiter().GetResult();
        world = new World(content) { Preferences = keepsProgress ? preferences : new Preferences(), Failed = Tell };
        view = new View(window, world, curtain.GetAwaiter().GetResult(), house.GetAwaiter().GetResult());
        view.Draw();
        window.Show();
        start = Age;

        view.WarmUp();
        view.DrawIcon();
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD | SDL_InitFlags.SDL_INIT_SENSOR);
        controls = new Controls(window, world.Device, view.Lean);
        speaker = new Speaker(world);
        speaker.Open();
        self = GCHandle.Alloc(this);
        unsafe
        {
            SDL_AddEventWatch(&KeepPlaying, GCHandle.ToIntPtr(self));
        }

        world.Device.Quit = () => isOver = true;
        world.Device.OpenLink = link => SDL_OpenURL(link);
        world.Device.CopyText = text => SDL_SetClipboardText(text);
        if (SDL_GetUserFolder(SDL_Folder.SDL_FOLDER_PICTURES) is { } album)
        {
            world.Device.PictureFolder = Path.Combine(album, Window.Title);
        }

        world.Device.Language = FindLanguage();
        world.Device.IsSystemMuted = SystemSound.IsMuted;
        world.Device.ProgramFolder = folder;
        if (keepsProgress)
        {
            world.Device.DataFolder = Path.Combine(folder, "saves"); // the game makes it, and tells the player if it cannot
        }

        world.Add(content.Load("Framework")); // behind the curtain, so that no scene has to wait for the managers
    }

    /// <summary>How fast it was.</summary>
    public string Speed =>
        $"{start.TotalSeconds:0.00} s to the first picture, {playable.Clock.TotalSeconds:0.00} s to a playable scene with {playable.Work.TotalSeconds:0.00} s of work, "
        + $"{work.TotalMilliseconds / pictures:0.0} ms for each of {pictures} pictures in {world.FrameCount} frames";

    /// <summary>Whether something went wrong in between.</summary>
    public bool HadProblem => problems.Count > 0;

    private static TimeSpan Age
    {
        get
        {
            using Process program = Process.GetCurrentProcess();
            return DateTime.Now - program.StartTime;
        }
    }

    /// <param name="scene">What is played first.</param>
    /// <param name="run">The play-through that plays it, if the player only wants to watch.</param>
    /// <param name="given">What the player has collected elsewhere.</param>
    /// <param name="frames">The game ends by itself after so many.</param>
    /// <exception cref="FormatException">Tells all mistakes in the scene.</exception>
    public void Play(string scene, string? run, List<string> given, int frames)
    {
        if (LevelMaster.Instance.db.GetLevelData(scene) is not null)
        {
            Prepare(content, "Game"); // its pictures are drawn behind the curtain, as in the whole game
        }

        Task<SceneObject> loading = content.Chores.Run(() => Prepare(content, scene));
        while (!isOver && world.FrameCount < frames)
        {
            HandleEvents();
            world.Mixer.IsPaused = window.IsMinimised;
            if (window.IsMinimised)
            {
                SDL_DelayNS(50_000_000);
                continue;
            }

            if (!isOpen && loading.IsCompleted)
            {
                Open(loading.GetAwaiter().GetResult(), run, given);
                isOpen = true;
            }

            if (isOpen && !isCurtainOpen && world.Find<Launch>() is null)
            {
                view.OpenCurtain();
                isCurtainOpen = true;
            }

            if (!Advance())
            {
                SDL_DelayNS((ulong)(pace.Rest * 1e9));
            }
        }
    }

    public void Save(string picture) => window.Screen.Save(picture);

    public void Dispose()
    {
        world.MakeCurrent();
        GameManager.Instance?.TakeLeave();
        User.Instance?.CatchUp();
        speaker.Dispose();
        content.Chores.Finish();
        view.Dispose();
        window.Dispose();
        SDL_Quit();
        self.Free();
    }

    /// <summary>The files lie beside the program, on a Mac among its resources, or above it while it is being made.</summary>
    private static Content FindContent()
    {
        DirectoryInfo resources = new(Path.Combine(AppContext.BaseDirectory, "..", "Resources"));
        DirectoryInfo? folder = Directory.Exists(Path.Combine(resources.FullName, "content")) ? resources : new(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content")))
        {
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The folder \"content\" is missing.");
        }

        string[] folders = File.Exists(Path.Combine(folder.FullName, "Game.slnx")) ? ["content", "game"] : ["content"];
        return new Content(folders.Select(name => Path.Combine(folder.FullName, name)), typeof(SimpleAnimationController).Assembly) { IsHeard = true };
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int option, int value);

    private static SceneObject Prepare(Content content, string name)
    {
        SceneObject scene = content.Load(name);
        content.Prepare(scene);
        return scene;
    }

    /// <summary>The first one that the player has chosen for his system.</summary>
    private static unsafe string FindLanguage()
    {
        using SDLPointerArray<SDL_Locale>? languages = SDL_GetPreferredLocales();
        if (languages is not { Count: > 0 })
        {
            return "en";
        }

        SDL_Locale first = languages[0];
        string? country = Marshal.PtrToStringUTF8((nint)first.country);
        return Marshal.PtrToStringUTF8((nint)first.language) + (country is null ? "" : $"-{country}");
    }

    /// <summary>While a player drags the frame of a window, some systems keep the program waiting and only ask for pictures.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe SDLBool KeepPlaying(nint theatre, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
        {
            ((Theatre)GCHandle.FromIntPtr(theatre).Target!).Advance();
        }

        return true;
    }

    private unsafe void HandleEvents()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            switch (happened.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    isOver = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                    view.Forget();
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                    speaker.Open();
                    break;
                default:
                    controls.Handle(happened);
                    break;
            }
        }
    }

    private void Open(SceneObject scene, string? wanted, List<string> given)
    {
        Playthrough? run = wanted is null ? null : Playthrough.Find(content, scene.Name, wanted);
        Shortcut.Prepare(world, scene.Name, run?.Expected == Outcome.Star, [.. run?.Given ?? [], .. given]);
        world.Slips = scene.Name == Arguments.Game ? null : world.Slips; // they are for authors
        if (run is null)
        {
            world.Random = new Chance(Environment.TickCount); // no two evenings are the same, but a play-through is
            world.Add(scene);
        }
        else
        {
            actor = run.Start(world, scene);
            view.Gloves.ShowsAll = true;
        }
    }

    /// <summary>What goes wrong spoils no game: it is told, and all else goes on.</summary>
    private void Tell(object problem)
    {
        if (problems.Add($"{problem}"))
        {
            Console.Error.WriteLine(problem);
        }
    }

    /// <summary>Plays the frames that are due and shows the last one. It is false when there was none.</summary>
    private bool Advance()
    {
        long now = Stopwatch.GetTimestamp();
        int due = pace.Advance(now / (double)Stopwatch.Frequency);
        for (int i = 0; i < due; i++)
        {
            view.Step();
            if (isOpen)
            {
                Step();
            }
        }

        if (due == 0)
        {
            return false;
        }

        pictures += !window.IsCovered && view.Draw() ? 1 : 0;
        playable = isCurtainOpen && playable == default ? (Age, Environment.CpuUsage.TotalTime) : playable;
        work += Stopwatch.GetElapsedTime(now);
        return true;
    }

    private void Step()
    {
        if (actor is null)
        {
            controls.Step();
        }
        else if (!actor.Step())
        {
            Console.WriteLine(actor.Mistake ?? $"{actor.Outcome} after {actor.Seconds:0.0} s");
            actor = null;
        }

        try
        {
            world.Frame();
            world.Slips?.ToList().ForEach(Tell);
        }
        catch (Exception caught)
        {
            Tell(caught);
        }
    }
}
