using System.Numerics;

namespace Platform.Input;

/// <summary>Two fingers that part, meet and turn around a point. Where a hand would be fully spread, they grip anew.</summary>
internal sealed class FingerPair(Device device)
{
    public const int Lower = 2;
    public const int Upper = 3;
    public const int FramesToLift = 60; // time for the next notch of a slow wheel
    public const float DegreesPerNotch = 15;

    /// <summary>What has been turned falls into place only when it is let go.</summary>
    private const int FramesToLiftTwisted = 25;
    private const float SpreadPerNotch = 0.8f;
    private const float Speed = 0.3f; // of what is missing, in a frame
    private const float WidestSpread = 5;

    /// <summary>From the middle to the upper finger while they lie together, and its way from there, in units of the world. Some things are
    /// pulled apart upwards and some sideways: this way does both.</summary>
    private static readonly Vector2 Closed = new(0.6f, 1);
    private static readonly Vector2 Outwards = new(1, 0.98f);

    private Vector2 middle;
    private float spread;
    private float wantedSpread;
    private float turn;
    private float wantedTurn;
    private int framesLeft;
    private bool isElsewhere;

    /// <summary>How far a notch moves each finger, in units.</summary>
    public static float WayPerNotch => SpreadPerNotch * Outwards.Length();

    /// <summary>In pixels.</summary>
    private float Unit => device.ScreenSize.Y / 25.6f;

    /// <summary>From the middle to the upper finger, in pixels.</summary>
    private Vector2 Reach => Vector2.Transform(Closed + (spread * Outwards), Matrix3x2.CreateRotation(turn)) * Unit;

    /// <summary>Where the pointer has gone to something else, the next notch grips anew.</summary>
    public void Watch(Vector2 pointer) => isElsewhere = Vector2.Distance(pointer, middle) > Unit;

    public void Move(Vector2 around, float notches, bool isTwist)
    {
        if (isElsewhere)
        {
            Lift();
        }

        if (framesLeft == 0)
        {
            isElsewhere = false;
            middle = around;
            turn = wantedTurn = 0;
            Grip(notches > 0 || isTwist ? 0 : WidestSpread);
        }

        framesLeft = isTwist ? FramesToLiftTwisted : FramesToLift;
        wantedTurn += isTwist ? float.DegreesToRadians(notches * DegreesPerNotch) : 0;
        wantedSpread += isTwist ? 0 : notches * SpreadPerNotch;
    }

    public void Step()
    {
        if (framesLeft == 0)
        {
            return;
        }

        float reachable = Math.Clamp(wantedSpread, 0, WidestSpread);
        spread += (reachable - spread) * Speed;
        turn += (wantedTurn - turn) * Speed;
        device.Move(Lower, middle - Reach);
        device.Move(Upper, middle + Reach);
        float rest = wantedSpread - reachable;
        if (rest != 0 && MathF.Abs(reachable - spread) < 0.1f)
        {
            LetGo();
            Grip(WidestSpread - reachable);
            wantedSpread += rest;
        }
        else if (--framesLeft == 0)
        {
            LetGo();
        }
    }

    public void Lift()
    {
        if (framesLeft > 0)
        {
            framesLeft = 0;
            LetGo();
        }
    }

    private void Grip(float from)
    {
        spread = wantedSpread = from;
        device.Press(Lower, middle - Reach);
        device.Press(Upper, middle + Reach);
    }

    private void LetGo()
    {
        device.Release(Lower, middle - Reach);
        device.Release(Upper, middle + Reach);
    }
}
