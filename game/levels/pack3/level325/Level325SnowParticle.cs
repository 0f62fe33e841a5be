namespace Tamsel;

/// <summary>A flake that drifts down, or the snowball that has become of it.</summary>
public sealed class Level325SnowParticle : SceneComponent
{
    public Vector2 speedRange;
    public Vector2 xRange;

    /// <summary>The slowest fall, in units a second.</summary>
    public float minSpeed = 0.1f;
    public float Size = 1;

    /// <summary>What is seen of it. The object is scaled by the size; this makes the picture's area grow by it, and not its width.</summary>
    public Transform picture = null!;

    /// <summary>What a single flake looks like, and what a ball looks like.</summary>
    public SceneObject flake = null!;
    public SceneObject ball = null!;

    private Vector3 v;
    private float xLen;
    private float randStartVal;

    public bool IsDragging { get; set; }

    public void ChangeSpeed(float val) => v.Y = MathF.Min(v.Y * val, -minSpeed);

    /// <summary>Takes another one in.</summary>
    internal void Merge(Level325SnowParticle other, float maxSize)
    {
        Size = MathF.Min(Size + other.Size, maxSize);
        ChangeSpeed(0.95f);
        Transform.LocalScale = new Vector3(Size, Size, 1);
        float share = 1 / MathF.Sqrt(Size);
        picture.LocalScale = new Vector3(share, share, 1);
        (flake.Active, ball.Active) = (false, true);
    }

    protected override void StartStep()
    {
        v = new Vector3(0, -Util.RandF(speedRange), 0);
        xLen = Util.RandF(xRange);
        randStartVal = Util.RandF(10);
    }

    protected override void FrameStep()
    {
        if (!IsDragging)
        {
            v.X = xLen * MathF.Sin(World.Time + randStartVal);
            Transform.Position += v * World.FrameTime;
        }
    }
}
