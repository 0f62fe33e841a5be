namespace Platform.Sounds;

/// <summary>Sound without an end. It is made in stretches of a fixed size and read in portions of any size.</summary>
public abstract class SampleStream(int stretchLength)
{
    private readonly float[] stretch = new float[stretchLength];
    private int used = stretchLength;

    /// <summary>Fills the whole buffer with the next samples, left and right in turn.</summary>
    public void Read(Span<float> output)
    {
        while (!output.IsEmpty)
        {
            if (used == stretch.Length)
            {
                Make(stretch);
                used = 0;
            }

            int count = Math.Min(output.Length, stretch.Length - used);
            stretch.AsSpan(used, count).CopyTo(output);
            output = output[count..];
            used += count;
        }
    }

    private protected abstract void Make(Span<float> samples);
}
