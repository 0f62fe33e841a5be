namespace Tamsel;

/// <summary>Dalua hidden in the warp of his castle. He shows slowly at first, and fast when it is nearly straight.</summary>
public sealed class Level69Dalua : SceneComponent
{
    /// <summary>The values of his shader, from hidden to shown.</summary>
    public Vector2 alphaEdgeRange = new(-0.2f, 1.2f);
    public Vector2 waveRange = new(0.01f, 6);

    /// <summary>How much of him shows, from 0 to 1.</summary>
    public float T { get; private set; }

    private MeshRenderer mat => field ??= Get<MeshRenderer>()!;

    /// <param name="t">How straight the castle is, from 0 to 1.</param>
    public void UpdateView(float t)
    {
        T = MathF.Min(t * t, 1);
        mat["_AlphaEdge"] = float.Lerp(alphaEdgeRange.X, alphaEdgeRange.Y, T);
        mat["_WaveScale"] = float.Lerp(waveRange.X, waveRange.Y, T);
    }

    protected override void CreateStep() => UpdateView(0);
}
