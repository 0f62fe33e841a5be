namespace Platform.Sounds;

/// <summary>A frequency that travels through evenly spaced points ("C5>G5", "900>300>500"), by ratio, as ears hear it.
/// Points with an "x" are factors of the note that is played ("x2>x1").</summary>
internal sealed class Glide
{
    private readonly float[] points;

    public Glide(string text)
    {
        IsFactor = text.StartsWith('x');
        points = Array.ConvertAll(text.Split('>'), ReadPoint);
    }

    public Glide(float[] points) => this.points = points;

    /// <summary>Whether the points are factors of the note that is played.</summary>
    public bool IsFactor { get; }

    public float At(float progress, float note)
    {
        float value = points[0];
        if (points.Length > 1)
        {
            float place = Math.Clamp(progress, 0, 1) * (points.Length - 1);
            int left = Math.Min((int)place, points.Length - 2);
            value = points[left] * MathF.Pow(points[left + 1] / points[left], place - left);
        }

        return IsFactor ? value * note : value;
    }

    private float ReadPoint(string text)
    {
        if (text is [>= 'A' and <= 'G', ..])
        {
            return Pitch.ToFrequency(Pitch.Parse(text));
        }

        if (text.StartsWith('x') != IsFactor)
        {
            throw new FormatException($"\"{text}\": all points need an \"x\", or none");
        }

        float value = Words.ToNumber(text.TrimStart('x'));
        return value > 0 ? value : throw new FormatException($"\"{text}\" must be above 0");
    }
}
