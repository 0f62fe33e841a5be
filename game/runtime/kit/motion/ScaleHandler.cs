namespace Tamsel;

/// <summary>Scales its object between two sizes; <see cref="UpdateScale"/> takes the share from 0 to 1.</summary>
public sealed class ScaleHandler : SceneComponent
{
    public float startScale = 1;
    public float endScale = 2;

    public void UpdateScale(float t) => Transform.LocalScale = new Vector3(float.Lerp(startScale, endScale, t));
}
