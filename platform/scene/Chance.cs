using System.Numerics;

namespace Platform.Scene;

/// <summary>Draws numbers by chance. The same seed gives the same numbers for ever: finished stages are made from seeds, so
/// neither the generator (xoshiro128**) nor its ranges may change.</summary>
public sealed class Chance
{
    private uint s0;
    private uint s1;
    private uint s2;
    private uint s3;

    public Chance(int seed)
    {
        uint count = (uint)seed;
        (s0, s1, s2, s3) = (Mix(ref count), Mix(ref count), Mix(ref count), Mix(ref count));
    }

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (Next() >> 8) / (float)((1 << 24) - 1);

    /// <summary>From the first number up to the last but one.</summary>
    public int Range(int min, int max) => (int)(min + (((Next() >> 1) * ((long)max - min)) >> 31));

    /// <summary>Between two numbers, both included.</summary>
    public float Range(float min, float max) => float.Lerp(min, max, Value);

    /// <summary>Between the two numbers of a pair.</summary>
    public float Range(Vector2 range) => Range(range.X, range.Y);

    /// <summary>Spreads a counter over all bits, so that neighbouring seeds have nothing in common.</summary>
    private static uint Mix(ref uint count)
    {
        count += 0x9E3779B9;
        uint bits = (count ^ (count >> 16)) * 0x85EBCA6B;
        bits = (bits ^ (bits >> 13)) * 0xC2B2AE35;
        return bits ^ (bits >> 16);
    }

    private uint Next()
    {
        uint drawn = BitOperations.RotateLeft(s1 * 5, 7) * 9;
        uint shifted = s1 << 9;
        s2 ^= s0;
        s3 ^= s1;
        s1 ^= s2;
        s0 ^= s3;
        s2 ^= shifted;
        s3 = BitOperations.RotateLeft(s3, 11);
        return drawn;
    }
}
