using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Resources;
using Platform.Sounds;
using Platform.UI;

namespace Platform.Scene;

/// <summary>Everything that is there, and its clock. Worlds share nothing but pictures, so tests play many levels at once.</summary>
public sealed partial class World(Content content)
{
    /// <summary>The logic runs at this rate whatever the display does: several levels cannot be won at another.</summary>
    public const int FramesPerSecond = 60;

    [ThreadStatic]
    private static World? current;

    private readonly Dictionary<Type, object> belongings = [];
    private readonly List<SceneComponent> present = [];
    private readonly List<Perishable> doomed = [];
    private bool isGathered;
    private bool isRunningOn;
    private SceneObject? nextScene;
    private EventSystem? eventSystem;
    private string language = "en";
    private double time;

    /// <summary>The world that plays on this thread. What the game keeps in static places belongs to it: see <see cref="Own"/>.</summary>
    public static World Current => current ?? throw new InvalidOperationException("no world plays on this thread");

    public Content Content { get; } = content;

    public Device Device { get; } = new();

    public Preferences Preferences { get; init; } = new();

    /// <summary>How fast time goes. At 0 waits, clips and physics stand still, while frames go on.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>The seconds that pass in a frame.</summary>
    public float FrameTime => TimeScale / FramesPerSecond;

    /// <summary>The seconds that have passed.</summary>
    public float Time => (float)time;

    public int FrameCount { get; private set; }

    /// <summary>Whether it was ever drawn. What is only played, as in most tests, needs no pictures in advance.</summary>
    public bool IsSeen { get; internal set; }

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 ScreenSize { get => Device.ScreenSize; set => Device.ScreenSize = value; }

    /// <summary>Chance for all that needs no seed of its own: with the same seed, the same input gives the same run.</summary>
    public Chance Random { get; set; } = new(1);

    /// <summary>Chance for what is only looked at. Sparks and trembling draw from it, so that adding them to a scene changes no shuffle.</summary>
    public Chance Decoration { get; } = new(0);

    /// <summary>All that can be heard; the window hands its samples to the sound card.</summary>
    public Mixer Mixer { get; } = new();

    /// <summary>Plays the sound that a clip names. The game puts its own way in the place of this plain one.</summary>
    public Action<Sound> PlaySound
    {
        get => field ??= sound => Mixer.Play(sound, loops: false, volume: 1);
        set;
    }

    /// <summary>The language of the texts, named like their columns: "en", "zh_CN".</summary>
    public string Language
    {
        get => language;
        set
        {
            language = value;
            FontShelf fonts = Content.Fonts; // a task that waits for its turn must not keep the whole world
            Content.Chores.Run(() => fonts.Prepare(value));
        }
    }

    /// <summary>Finds the text of a message that a label of some object names by its number or by a word.</summary>
    public Func<string, SceneObject, string> FindMessage { get; set; } = (message, _) => message;

    /// <summary>Hears of a step that has failed, and all others still take theirs. Without a listener the frame ends there.</summary>
    public Action<Exception>? Failed { get; set; }

    /// <summary>Gives the fingers to the controls.</summary>
    public EventSystem EventSystem => eventSystem ??= new EventSystem(this);

    /// <summary>The first camera of the scene. A scene without one is seen as a level is.</summary>
    public Camera Camera => Find<Camera>() ?? Add(new SceneObject("Camera")).Add<Camera>();

    internal List<SceneObject> Roots { get; } = [];

    internal Routines Routines { get; } = new();

    /// <summary>The one object of that class that belongs to this world, made when it is first asked for.</summary>
    public T Own<T>()
        where T : class, new()
    {
        if (!belongings.TryGetValue(typeof(T), out object? owned))
        {
            belongings[typeof(T)] = owned = new T();
        }

        return (T)owned;
    }

    /// <summary>For code that works on this world between its frames, while others play on the same thread.</summary>
    public void MakeCurrent() => current = this;

    public SceneObject Add(SceneObject root)
    {
        current = this;
        Roots.Add(root);
        root.Enter(this);
        return root;
    }

    /// <summary>Puts a scene in the place of the present one when the next frame begins, so that it is never seen half ready.
    /// Objects that survive stay.</summary>
    public void Open(SceneObject scene) => nextScene = scene;

    /// <summary>The first active component of that class.</summary>
    public T? Find<T>()
        where T : class
    {
        foreach (SceneObject root in Roots)
        {
            if (root.GetBelow<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>All active components of that class, in the order of the hierarchy.</summary>
    public List<T> FindAll<T>()
        where T : class
    {
        List<T> found = [];
        Roots.ForEach(root => root.CollectBelow(found, hiddenToo: false));
        return found;
    }

    /// <summary>The factor by which a speed grows in this frame, if it grows by so much in each. While the game stands still it stays as it is.</summary>
    public float Growth(float eachFrame) => FrameTime > 0 ? eachFrame : 1;

    /// <summary>Lets the next frame follow this one at once, so that nobody sees this one or hears what begins in it.</summary>
    public void RunOn() => isRunningOn = true;

    /// <summary>Runs one frame of the game, or all until one that may be seen. Input is reported before it, and the picture is drawn after it.</summary>
    public void Frame()
    {
        bool isHeard = !Mixer.IsPaused;
        do
        {
            isRunningOn = false;
            RunFrame();
            Mixer.IsPaused = isRunningOn || !isHeard;
        }
        while (isRunningOn);
    }

    internal void Destroy(Perishable thing) => doomed.Add(thing);

    /// <summary>Something has come, gone, or was shown or hidden. Until then all steps go through the same list of components.</summary>
    internal void NoteChange() => isGathered = false;

    private void RunFrame()
    {
        current = this;
        Device.BeginFrame();
        FrameCount++;
        time += FrameTime;
        colliders.BeginFrame();
        hits.BeginFrame();
        Routines.BeginFrame();
        OpenNext();
        RemoveDestroyed();
        StartNew();
        EventSystem.Frame();
        if (TimeScale > 0)
        {
            ForAll(component => component.FixedStep());
            Simulation.Step(FrameTime);
        }

        ForAll(component => component.FrameStep());
        Routines.Resume(FrameTime, Failed);
        StartNew();
        ForAll(component => component.LateFrameStep());
        RemoveDestroyed();
    }

    /// <summary>From the top of the scene to its bottom. What appears while others start is started too, so that everything is
    /// ready before it moves or is seen.</summary>
    private void StartNew()
    {
        bool isAnyNew = true;
        while (isAnyNew)
        {
            isAnyNew = false;
            Gather();
            foreach (SceneComponent component in present)
            {
                if (component.IsDue)
                {
                    isAnyNew = true;
                    Take(component, component => component.Start());
                }
            }
        }
    }

    /// <summary>Whoever has been hidden by an earlier one is passed over.</summary>
    private void ForAll(Action<SceneComponent> step)
    {
        Gather();
        foreach (SceneComponent component in present)
        {
            if (component.IsRunning)
            {
                Take(component, step);
            }
        }
    }

    private void Take<T>(T thing, Action<T> step)
    {
        try
        {
            step(thing);
        }
        catch (Exception error) when (Failed is not null)
        {
            Failed(error);
        }
    }

    private void Gather()
    {
        if (isGathered)
        {
            return;
        }

        isGathered = true;
        present.Clear();
        foreach (SceneObject root in Roots)
        {
            root.CollectBelow(present, hiddenToo: false);
        }
    }

    private void RemoveDestroyed()
    {
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] != null)
            {
                Take(doomed[i], thing => thing.Vanish());
            }
        }

        doomed.Clear();
    }

    /// <summary>What survives stands on its own from now on.</summary>
    private static void Rescue(SceneObject closing)
    {
        foreach (SceneObject child in closing.ChildList.ToArray())
        {
            if (child.Survives)
            {
                child.Parent = null;
            }
            else
            {
                Rescue(child);
            }
        }
    }

    private void OpenNext()
    {
        if (nextScene is { } scene)
        {
            nextScene = null;
            foreach (SceneObject root in Roots.FindAll(root => !root.Survives))
            {
                Rescue(root);
                root.Vanish();
            }

            Add(scene);
            if (IsSeen)
            {
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // it does not know how large the pictures of the last scene are
            }
        }
    }
}
