using System.Numerics;
using Platform.Scene;

namespace Tests;

/// <summary>Rises by six units a second while a finger is on the screen or the device is tilted to the right, and otherwise stays.</summary>
public sealed class Lift : SceneComponent
{
    protected override void FrameStep()
    {
        if (World.Device.Touches.Count > 0 || World.Device.Hand.Tilt > 0)
        {
            Transform.Position += new Vector3(0, 0.1f, 0);
        }
    }
}
