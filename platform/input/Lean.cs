using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <summary>Lets the player see what keys and sticks do to a level: its picture leans, turns over and jolts as the <see cref="Hand"/>
/// holds it. What sensors feel is not shown, since that screen moves by itself. All pixels count from the lower left corner.</summary>
public sealed class Lean(World world)
{
    private const float KeyDegrees = 4;
    private const float FramesToTurn = 24;
    private const float JoltDegrees = 1;
    private const float JoltShare = 0.035f; // of the width

    /// <summary>A finger that the picture has carried off comes back so many times as fast as its pointer moves.</summary>
    private const float CatchingUp = 2;

    private float tilt;
    private float turn;
    private float jolt;
    private Vector2 pointer;
    private Vector2 finger;

    /// <summary>From a pixel of the picture to where it is seen. It shrinks as far as it must for its corners to stay on the stage.</summary>
    public Matrix3x2 Place
    {
        get
        {
            if (tilt == 0 && turn == 0 && jolt == 0)
            {
                return Matrix3x2.Identity;
            }

            Vector2 size = world.ScreenSize;
            float over = MathF.PI * turn * turn * (3 - (2 * turn));
            float angle = -over - (float.DegreesToRadians(KeyDegrees) * tilt / Hand.KeyTilt * MathF.Cos(over));
            (float sin, float cos) = (MathF.Abs(MathF.Sin(angle)), MathF.Abs(MathF.Cos(angle)));
            Vector2 fit = size / new Vector2((size.X * cos) + (size.Y * sin), (size.X * sin) + (size.Y * cos));
            return Matrix3x2.CreateScale(MathF.Min(fit.X, fit.Y), size / 2)
                * Matrix3x2.CreateRotation(angle - (float.DegreesToRadians(JoltDegrees) * jolt), size / 2)
                * Matrix3x2.CreateTranslation(jolt * JoltShare * size.X, 0);
        }
    }

    /// <summary>Whether the held finger is no longer under its pointer.</summary>
    public bool IsCarryingFinger => Vector2.Distance(Vector2.Transform(finger, Place), pointer) > world.ScreenSize.Y / 100;

    /// <summary>Once a frame. Dialogs and the map stand upright: there the keys have other work.</summary>
    public void Step()
    {
        Hand hand = world.Device.Hand;
        bool isHeld = (hand.Tilt != 0 || hand.Turn > 0 || hand.Swing != 0) && !world.Device.ShowsDialog && world.Find<IPlayable>() is not null;
        tilt = Hand.Approach(tilt, isHeld ? Math.Clamp(hand.Tilt, -1, 1) : 0);
        turn = Math.Clamp(turn + ((isHeld && hand.Turn > 0.5f ? 1 : -1) / FramesToTurn), 0, 1);
        jolt = Hand.Approach(jolt, isHeld ? hand.Swing : 0, speed: 0.4f);
    }

    /// <summary>The pixel of the picture that is seen at a place.</summary>
    public Vector2 PixelAt(Vector2 seen)
    {
        Matrix3x2.Invert(Place, out Matrix3x2 back);
        return Vector2.Transform(seen, back);
    }

    /// <summary>The pixel that the mouse means. A held finger stays on what it holds while the picture moves, as on a phone,
    /// and finds back to the pointer as that is moved.</summary>
    public Vector2 Point(Vector2 seen, bool isHeld)
    {
        Vector2 wanted = PixelAt(seen);
        float reach = CatchingUp * Vector2.Distance(wanted, PixelAt(pointer));
        float way = Vector2.Distance(finger, wanted);
        pointer = seen;
        return finger = isHeld && way > reach ? Vector2.Lerp(finger, wanted, reach / way) : wanted;
    }
}
