namespace Tamsel;

/// <summary>Pepe, who holds up his sword wherever he is put.</summary>
public sealed class Level235Pepe : DragAndDropOrderUnit
{
    public SceneObject pepeIdle = null!;
    public SimpleAnimationController pepeDamagedAnim = null!;

    /// <summary>The point of the sword, solid only while the chest falls.</summary>
    public SceneObject hitCol = null!;

    public HitEffect effect = null!;
    public SceneObject exMark = null!;

    public void OnHitPepe(Vector3 hitPos)
    {
        PlaySound("SwordHit");
        (IsInactive, pepeIdle.Active, pepeDamagedAnim.Object.Active) = (true, false, true);
        pepeDamagedAnim.PlayAnim("Hit", () =>
        {
            pepeDamagedAnim.PlayDefault();
            exMark.Active = true;
        });
        effect.Show(hitPos, 0.2f, 0.3f, 10);
    }
}
