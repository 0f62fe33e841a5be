/*
 * Mixes delayed sound into each stretch through two rings that feed each other and carry their
 * content over between calls.
 */
namespace Platform.Sounds;

/// <summary>An echo that answers from the left, then from the right, softer each time.</summary>
internal sealed class Echo
{
    private const float Keep = 0.45f;

    private readonly float[] left;
    private readonly float[] right;
    private int position;

    public Echo(float seconds)
    {
        left = new float[(int)(seconds * Mixer.SampleRate)];
        right = new float[left.Length];
    }

    public void Apply(Mix mix)
    {
        for (int i = 0; i < Mix.Size; i++)
        {
            (float fromLeft, float fromRight) = (left[position], right[position]);
            mix.Left[i] += fromLeft;
            mix.Right[i] += fromRight;
            // Both slots were read before being overwritten, so a sound returns one ring length
            // later: left at full strength, then right at 0.45, then left at about 0.2.
            left[position] = mix.Echo[i] + (fromRight * Keep);
            right[position] = fromLeft * Keep;
            position = position + 1 < left.Length ? position + 1 : 0;
        }
    }
}
