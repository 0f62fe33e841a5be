namespace Tamsel;

/// <summary>Gordon's figure, which takes a tap only while he lies on the floor: that helps him up.</summary>
public sealed class Level71MageDown : Unit
{
    public Level71Mage mage = null!;
    public SceneObject thunderTemplate = null!;

    public override bool Detect()
    {
        PlayAnim("NoBookIdle");
        mage.StandUp();
        IsInactive = true;
        return true;
    }

    public void SetBook() => PlayAnim("Default");

    /// <summary>Called by his clip "Magic".</summary>
    public void PlayThunderEffect()
    {
        PlaySound("Thunder");
        GameController.Instance.ShowParticle(thunderTemplate, thunderTemplate.Transform.Position);
    }
}
