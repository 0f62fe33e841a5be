namespace Tamsel;

/// <summary>A star of the sky, which shines while it is part of the spell.</summary>
public sealed class Level329Star : LineSnapPoint
{
    public SceneObject starDark = null!;
    public SceneObject starLight = null!;

    /// <summary>Shown while it is at its place in the sky.</summary>
    public SceneObject? particle;

    public void ShowLightStar(bool isLight) => (starDark.Active, starLight.Active) = (!isLight, isLight);

    public void ShowParticle(bool on) => particle?.Active = on;
}
