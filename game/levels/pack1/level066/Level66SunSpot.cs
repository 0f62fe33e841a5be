namespace Tamsel;

/// <summary>The sun's light on the ground. The scene shows it as it is under the sun overhead; towards the sides it gets smaller and farther.</summary>
public sealed class Level66SunSpot : SceneComponent
{
    public Level66Egg egg = null!;
    public Transform Sun = null!;

    /// <summary>Its height and size while the sun stands at the side.</summary>
    public float startY = -2;
    public Vector3 startScale = new(0.2f, 0.1f, 1);

    /// <summary>How far from the middle it still warms the egg.</summary>
    public float SunSpotX = 1;

    private float MaxX;
    private float targetY;
    private Vector3 targetScale;

    private SpriteRenderer sr => field ??= Get<SpriteRenderer>()!;

    protected override void StartStep() => (targetY, targetScale, MaxX) = (Transform.Position.Y, Transform.LocalScale, MathF.Abs(Sun.Position.Y));

    protected override void FrameStep()
    {
        Vector3 sun = Sun.Position;
        sr.Enabled = sun.Y > 0;
        if (sr.Enabled)
        {
            float aside = MathF.Min(MathF.Abs(sun.X) / MaxX, 1);
            Transform.Position = Transform.Position with { X = sun.X, Y = float.Lerp(targetY, startY, aside) };
            Transform.LocalScale = Vector3.Lerp(targetScale, startScale, aside);
        }

        egg.IsSunSpotted = sr.Enabled && MathF.Abs(sun.X) < SunSpotX;
    }
}
