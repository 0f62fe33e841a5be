namespace Tamsel;

/// <summary>A star that winks.</summary>
public sealed class Level2Star : SceneComponent
{
    /// <summary>How bright it is, from the beginning of a round to its end.</summary>
    public Curve curve = null!;

    /// <summary>The seconds of a round.</summary>
    public float time = 5;

    private SpriteRenderer sr = null!;
    private float t;

    protected override void StartStep() => sr = Get<SpriteRenderer>()!;

    protected override void FrameStep()
    {
        t += World.FrameTime;
        t -= t > time ? time : 0;
        sr.Color = new Color(1, 1, 1, curve.At(t / time));
    }
}
