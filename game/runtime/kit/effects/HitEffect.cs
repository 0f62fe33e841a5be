namespace Tamsel;

/// <summary>The flash of a blow, which stays a moment and then dissolves. Show a copy of the template HitEffect for each blow.</summary>
public sealed class HitEffect : SceneComponent
{
    public NoiseDead dead = null!;
    public SpriteRenderer sr = null!;

    /// <summary>Whether it is destroyed in the end instead of hidden.</summary>
    public bool IsDestroy;

    public void Show(Vector3 pos, float time, float vanishTime, int order)
    {
        Object.Active = true;
        (sr.Order, Transform.Position, dead.IsDestroy) = (order, pos, IsDestroy);
        dead.ResetAll();
        dead.Dead(vanishTime, time, isSetInactive: true);
    }
}
