using System.Numerics;

namespace Platform.Input;

/// <summary>Holds a device that has no sensors of its own. It moves smoothly, as a real hand would.</summary>
public sealed class Hand
{
    /// <summary>How far an arrow key tilts the device, in g.</summary>
    public const float KeyTilt = 0.7f;

    private const float Speed = 0.15f; // of what is missing, in a frame
    private const int SwingFrames = 6;

    /// <summary>Strong enough to turn the pull around at once, too weak to look like a shake when it begins or ends.</summary>
    private const float SwingPull = 1.25f;

    /// <summary>A press of a key that is shorter than this is a tap.</summary>
    private const int TapFrames = 20;

    private float tilt;
    private float turn;
    private float swing = SwingPull;
    private int swings;
    private int framesLeft;
    private int upFrames;
    private bool staysOver;
    private bool isUpOld;
    private Vector2 stick;
    private bool isStickTaken;

    /// <summary>How far to tilt the device to the right, in g: 0.7 is half way to its side. Negative is to the left.</summary>
    public float Tilt { get; set; }

    /// <summary>How far to turn it over: at 1 it is upside down.</summary>
    public float Turn { get; set; }

    /// <summary>Shakes on and on.</summary>
    public bool IsShaking { get; set; }

    /// <summary>Set by a level that is played upside down for long: there a tap on the up key turns the device over until the next tap, or the down key.</summary>
    public bool CanStayOver { get; set; }

    /// <summary>What the device feels beyond what it would feel at rest.</summary>
    internal Vector3 Pull { get; private set; }

    /// <summary>The side to which it is being shaken: -1, 1, or 0 at rest.</summary>
    internal int Swing => framesLeft > 0 ? MathF.Sign(swing) : 0;

    /// <summary>Shakes the device to and fro so many times.</summary>
    public void Shake(int times) => swings += swings + framesLeft > 0 ? times : times + 1; // the first one only gets under way

    /// <summary>Where the arrow keys or a stick point; nowhere while a dialog is open. While somebody takes them in every frame, they do not tilt
    /// the device.</summary>
    public Vector2 TakeStick()
    {
        isStickTaken = true;
        return stick;
    }

    /// <summary>Follows the arrow keys or a stick, once a frame. While a dialog is open, they do not change whether it stays over.</summary>
    public void Steer(Vector2 stick, bool isDialogOpen)
    {
        this.stick = isDialogOpen ? Vector2.Zero : stick;
        isUpOld &= stick.Y > 0.5f;
        stick = isStickTaken ? Vector2.Zero : isUpOld ? stick with { Y = 0 } : stick;
        isStickTaken = false;
        bool isUp = stick.Y > 0.5f;
        if (!isDialogOpen && !isUp && (upFrames > 0 || stick.Y < -0.5f))
        {
            staysOver = !staysOver && upFrames is > 0 and < TapFrames;
        }

        staysOver &= CanStayOver;
        upFrames = isUp && !isDialogOpen ? upFrames + 1 : 0;
        (Tilt, Turn) = (stick.X * KeyTilt, staysOver ? 1 : stick.Y);
    }

    /// <summary>Ends <see cref="CanStayOver"/>. A device that is turned over is upright at once, so that the next scene does not begin upside
    /// down, and an up key that is still held counts only when it is pressed again.</summary>
    public void StopStayingOver()
    {
        if (Turn > 0)
        {
            (Turn, turn, Pull) = (0, 0, Vector3.Zero);
        }

        CanStayOver = staysOver = false;
        (isUpOld, upFrames) = (true, 0);
    }

    internal void Step()
    {
        tilt = Approach(tilt, Math.Clamp(Tilt, -1, 1));
        turn = Approach(turn, Math.Clamp(Turn, 0, 1));
        if (framesLeft == 0 && (swings > 0 || IsShaking))
        {
            swings = Math.Max(0, swings - 1);
            swing = -swing;
            framesLeft = SwingFrames;
        }

        float upright = MathF.Sqrt(1 - (tilt * tilt));
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI);
        Pull = new Vector3(tilt, 1 - (upright * cos), upright * sin);
        if (framesLeft > 0)
        {
            framesLeft--;
            Pull += swing * Vector3.UnitX;
        }
    }

    internal static float Approach(float now, float wanted, float speed = Speed) =>
        MathF.Abs(wanted - now) < 0.01f ? wanted : now + ((wanted - now) * speed);
}
