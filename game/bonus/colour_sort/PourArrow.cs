namespace Tamsel;

/// <summary>The arrow by which the hint shows the next pour: a leap from one tube's mouth into another's.</summary>
public sealed class PourArrow : SceneComponent
{
    /// <summary>The ink of its shaft, and the paint on that.</summary>
    public List<LineRenderer> lines = [];
    public SceneObject head = null!;

    private const int Pieces = 20;

    public void Show(TestTube from, TestTube to)
    {
        (Vector3 start, Vector3 end) = (from.Transform.Position - new Vector3(0, 0.25f, 0), to.Transform.Position + new Vector3(0, 0.45f, 0));
        // Between tubes that stand above each other it bends aside, so as not to hide them.
        float bend = MathF.Abs(end.X - start.X) < 1.5f && MathF.Abs(end.Y - start.Y) > 2 ? MathF.CopySign(2.4f, start.X - end.X) : 0;
        Vector3 peak = new(((start.X + end.X) / 2) + bend, MathF.Max(start.Y, end.Y) + 2.4f, 0);
        Vector3 At(float share) => Vector3.Lerp(Vector3.Lerp(start, peak, share), Vector3.Lerp(peak, end, share), share);
        Vector3[] points = [.. Enumerable.Range(0, Pieces + 1).Select(i => At((float)i / Pieces))];
        lines.ForEach(line => line.SetPoints(points));
        head.Transform.Position = end;
        head.Transform.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(end.Y - peak.Y, end.X - peak.X)));
        Object.Active = true;
    }
}
