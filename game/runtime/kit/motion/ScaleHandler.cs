namespace Tamsel;

/// <summary>Has a size between two others. A timed action tells how far it is from the one to the other.</summary>
public sealed class ScaleHandler : SceneComponent
{
    public float startScale = 1;
    public float endScale = 2;

    public void UpdateScale(float t) => Transform.LocalScale = new Vector3(float.Lerp(startScale, endScale, t));
}
