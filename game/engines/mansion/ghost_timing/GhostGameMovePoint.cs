namespace Tamsel;

/// <summary>A point of a flyer's path, and what he does when he gets there.</summary>
public sealed class GhostGameMovePoint : SceneComponent
{
    public Type type;
    public Transform? rotationCenter;

    /// <summary>Seconds for a whole circle.</summary>
    public float rotationSpeed;

    /// <summary>How many degrees a <see cref="MiniDemon"/> circles. A ghost always goes round once.</summary>
    public float rotationRot;

    /// <summary>How many seconds a <see cref="MiniDemon"/> rests here. A ghost never does.</summary>
    public float waitTime = -1;

    private const float FadeTime = 0.25f;

    public enum Type
    {
        Nom,
        Vanish,
        Appear,
        Rotation,
    }

    public float DegreesInThisFrame => 360 / rotationSpeed * World.FrameTime;

    protected override string? Mistake =>
        type == Type.Rotation && (rotationCenter is null || rotationSpeed <= 0) ? $"{Object} needs a centre and a time for its circle" : null;

    /// <summary>Lets him who arrives vanish or appear, if this is such a point.</summary>
    public void Fade(NoiseDead flyer)
    {
        if (type == Type.Appear)
        {
            flyer.Appear(FadeTime, 0);
        }
        else if (type == Type.Vanish)
        {
            flyer.Dead(FadeTime, 0, false);
        }
    }

    /// <summary>Moves him one frame's way round the circle, counter-clockwise.</summary>
    public void Circle(Transform flyer) => flyer.Position = Vector3.Transform(
        flyer.Position, Matrix4x4.CreateRotationZ(float.DegreesToRadians(DegreesInThisFrame), rotationCenter!.Position));
}
