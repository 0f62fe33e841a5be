/*
 * Keeps a list of touch events in the order in which they come, as texts such as "1 down", for a
 * test to compare.
 */
using System.Numerics;
using Tamsel;

namespace Tests;

/// <summary>A thing that writes down what fingers do on it.</summary>
public sealed class Petted : MultiTouchUnit
{
    public List<string> Heard { get; } = [];

    public override void TouchDown(int fingerId, Vector3 point)
    {
        // The base goes first, so whatever it may set off through the other overrides is written
        // before this entry.
        base.TouchDown(fingerId, point);
        Heard.Add($"{fingerId} down");
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        base.TouchUp(fingerId, point);
        Heard.Add($"{fingerId} up");
    }

    public override void TouchStartAny() => Heard.Add($"begins with {currentFingerId}");

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        Heard.Add("ends");
    }
}
