namespace Tamsel;

/// <summary>How a steady tilt pushes the goblin and the star, each to its own side.</summary>
internal static class TiltPush
{
    private const float LeastTilt = 0.2f;

    /// <summary>The push after one more frame of this tilt. The opposite tilt takes it back, down to 0.</summary>
    public static float Gather(float amount, float tilt) => MathF.Abs(tilt) >= LeastTilt ? MathF.Max(amount + tilt, 0) : amount;

    /// <summary>Moves and turns a thing by a share of its way and of its last angle.</summary>
    public static void Place(Transform thing, Vector3 from, Vector3 to, float degrees, float share)
    {
        share = Math.Clamp(share, 0, 1);
        thing.Position = Vector3.Lerp(from, to, share);
        thing.LocalAngles = new Vector3(0, 0, share * degrees);
    }
}
