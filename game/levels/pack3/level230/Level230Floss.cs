namespace Tamsel;

/// <summary>The silk that sticks to Pepe: the higher he has climbed, the more of it.</summary>
public sealed class Level230Floss : SceneComponent
{
    /// <summary>The heights at which it begins to grow and has its whole size.</summary>
    public Vector2 heights;

    public float size = 1;

    protected override void LateFrameStep() =>
        Transform.LocalScale = new Vector3(size * MathF.Sqrt(float.Clamp((Transform.Position.Y - heights.X) / (heights.Y - heights.X), 0.0001f, 1)));
}
