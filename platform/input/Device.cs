using System.Numerics;
using Platform.Draw;

namespace Platform.Input;

/// <summary>The thing in the player's hands: what he does to it, and what it can do for the game. Windows, play-throughs and tests
/// all report fingers here; the game reads the state of the frame.</summary>
public sealed class Device
{
    /// <summary>In milliseconds.</summary>
    private const int AnswerHolds = 1000;

    private readonly List<Touch> touches = [];
    private readonly Queue<Touch> reported = new();
    private readonly Dictionary<int, Vector2> down = [];
    private Vector3 felt = -Vector3.UnitY;
    private bool isBackReported;
    private volatile bool isSystemMuted;
    private Task? question;
    private string? dataFolder;

    public Device() => Mouse = new Mouse(this);

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(720, 1280);

    /// <summary>The part of the screen that no notch or rounded corner covers, in shares from 0 to 1.</summary>
    public Box SafeArea { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>Every finger that is on the screen in this frame or has just left it, in the order in which they came.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Where the mouse or the last finger is, in pixels from the lower left corner.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>Whether the back key was let go in this frame.</summary>
    public bool IsBackReleased { get; private set; }

    /// <summary>The pull that the device feels, in g: x to its right, y to its upper end. Held upright it is (0, -1, 0).
    /// Sensors set it; what the <see cref="Hand"/> does comes on top.</summary>
    public Vector3 Acceleration { get => felt + Hand.Pull; set => felt = value; }

    /// <summary>How fast the device turns about its axes, in radians a second.</summary>
    public Vector3 RotationRate { get; set; }

    /// <summary>Where a gamepad's stick or the arrow keys point, up to 1 to each side.</summary>
    public Vector2 Stick { get; set; }

    /// <summary>What tilts, turns over and shakes a device that has no sensors.</summary>
    public Hand Hand { get; } = new();

    /// <summary>The fingers of whoever has no touch screen.</summary>
    public Mouse Mouse { get; }

    /// <summary>Whether a dialog or the map lies over the game. Meanwhile the mouse keeps no fingers down.</summary>
    public bool ShowsDialog
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                Mouse.TakeKeptAway();
            }
        }
    }

    /// <summary>Whether the sound of the whole device is off: by a key of the game, or by the system. That one takes its time to answer,
    /// so the last answer counts, and the next is on its way for as long as somebody asks.</summary>
    public bool IsMuted
    {
        get
        {
            if (IsSystemMuted is { } ask && question is not { IsCompleted: false })
            {
                question = Task.Run(async () =>
                {
                    isSystemMuted = ask();
                    await Task.Delay(AnswerHolds);
                });
            }

            return IsSilenced || isSystemMuted;
        }
        set => IsSilenced = value;
    }

    /// <summary>Whether a key of the game has turned the sound off.</summary>
    public bool IsSilenced { get; private set; }

    /// <summary>Finds out whether the player has turned off the sound of his system.</summary>
    public Func<bool>? IsSystemMuted { get; set; }

    /// <summary>The language of the system, such as "fr" or "zh-TW".</summary>
    public string Language { get; set; } = "en";

    /// <summary>Where the game keeps its files from run to run. Without a player that is a new folder, which is gone in the end.</summary>
    public string DataFolder
    {
        get => dataFolder ??= Borrow();
        set => dataFolder = value;
    }

    /// <summary>Where authors' tools keep what they make. In a window it lasts, even when the progress does not.</summary>
    public string ProgramFolder { get => field ??= DataFolder; set; }

    /// <summary>Where the player looks for pictures.</summary>
    public string PictureFolder { get => field ??= Path.Combine(DataFolder, "pictures"); set; }

    /// <summary>Shakes the device for so many seconds.</summary>
    public Action<float> Vibrate { get; set; } = _ => { };

    /// <summary>Shows a page in the browser, or a folder.</summary>
    public Action<string> OpenLink { get; set; } = _ => { };

    /// <summary>Puts a text on the clipboard.</summary>
    public Action<string> CopyText { get; set; } = _ => { };

    /// <summary>Ends the game.</summary>
    public Action Quit { get; set; } = () => { };

    /// <summary>The state of the frame is known, and nobody has taken a step yet.</summary>
    public event Action? Read;

    public void Press(int finger, Vector2 pixel)
    {
        if (down.TryAdd(finger, pixel))
        {
            Report(finger, TouchPhase.Began, pixel);
        }
    }

    public void Move(int finger, Vector2 pixel)
    {
        if (down.ContainsKey(finger))
        {
            down[finger] = pixel;
            Report(finger, TouchPhase.Moved, pixel);
        }
    }

    public void Release(int finger, Vector2 pixel)
    {
        if (down.Remove(finger))
        {
            Report(finger, TouchPhase.Ended, pixel);
        }
    }

    /// <summary>Takes all fingers away, as when another window comes to the front.</summary>
    public void Cancel()
    {
        Mouse.Forget();
        foreach ((int finger, Vector2 pixel) in down)
        {
            Report(finger, TouchPhase.Canceled, pixel);
        }

        down.Clear();
    }

    public void ReleaseBack() => isBackReported = true;

    /// <summary>Takes a finger away without a click on what lies under it.</summary>
    internal void Cancel(int finger)
    {
        if (down.Remove(finger, out Vector2 pixel))
        {
            reported.Enqueue(new Touch(finger, TouchPhase.Canceled, pixel));
        }
    }

    /// <summary>Takes over what was reported since the last frame. A finger does one thing a frame: who taps faster than that is
    /// seen to press in one frame and to let go in the next.</summary>
    internal void BeginFrame()
    {
        (IsBackReleased, isBackReported) = (isBackReported, false);
        Hand.Step();
        Mouse.Step();
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].IsOver)
            {
                touches.RemoveAt(i);
            }
            else
            {
                touches[i] = touches[i] with { Phase = TouchPhase.Stationary };
            }
        }

        while (reported.TryPeek(out Touch next) && Take(next))
        {
            reported.Dequeue();
        }

        Read?.Invoke();
    }

    private static string Borrow()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("theatre-");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                folder.Delete(recursive: true);
            }
            catch (IOException)
            {
                // somebody has been quicker, or still writes there
            }
        };
        return folder.FullName;
    }

    private void Report(int finger, TouchPhase phase, Vector2 pixel)
    {
        Pointer = pixel;
        reported.Enqueue(new Touch(finger, phase, pixel));
    }

    /// <summary>Whether there is room for it in this frame.</summary>
    private bool Take(Touch next)
    {
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id == next.Id)
            {
                if (touches[i].IsOver || touches[i].Phase == TouchPhase.Began)
                {
                    return false;
                }

                touches[i] = next;
                return true;
            }
        }

        touches.Add(next);
        return true;
    }
}
