namespace Tamsel;

/// <summary>The light on the ground below the sun or the moon, and its beam. It shrinks into the distance as they sink.</summary>
public sealed class Level275Sunspot : SceneComponent
{
    public bool IsMoon;

    /// <summary>The sun or the moon.</summary>
    public Transform Sun = null!;
    public SpriteRenderer sr = null!;

    /// <summary>As long as at noon when it is not scaled.</summary>
    public SceneObject beam = null!;

    /// <summary>Its height and scale when the light is on the horizon. The scene has it as it is at noon.</summary>
    public float startY = -2;
    public Vector3 startScale = new(0.2f, 0.1f, 1);

    private float MaxX;
    private float targetY;
    private Vector3 targetScale;

    protected override void StartStep() => (targetY, targetScale, MaxX) = (Transform.Position.Y, Transform.LocalScale, MathF.Abs(Sun.Position.Y));

    protected override void FrameStep()
    {
        Level275 level = (Level275)GameController.Instance.level;
        beam.Active = sr.Enabled = Sun.Position.Y > 0 && (IsMoon ? level.IsMoonLightReach : level.IsSunLightReach);
        if (sr.Enabled)
        {
            float t = MathF.Min(MathF.Abs(Sun.Position.X) / MaxX, 1);
            Transform.Position = new Vector3(Sun.Position.X, float.Lerp(targetY, startY, t), Transform.Position.Z);
            Transform.LocalScale = Vector3.Lerp(targetScale, startScale, t);
            beam.Transform.LocalScale = new Vector3(1, (Sun.Position.Y - Transform.Position.Y) / ((MaxX - targetY) * Transform.LocalScale.Y), 1);
        }
    }
}
