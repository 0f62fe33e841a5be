namespace Tamsel;

/// <summary>An orb, or the empty ring that waits for its light.</summary>
public sealed class Level304Orb : SceneComponent
{
    public SceneObject highlight = null!;
    public SceneObject finalParticle = null!;
    public SceneObject orb = null!;
    public SceneObject circle = null!;
    public CircleCollider col = null!;

    public void SetHighlight(bool on) => highlight.Active = on;

    public void ShowOrb() => (orb.Active, circle.Active, highlight.Active) = (true, false, true);
}
