namespace Tamsel;

/// <summary>Gordon's figure, which takes a tap only while he lies on the floor: that helps him up.</summary>
public sealed class Level71MageDown : Unit
{
    public Level71Mage mage = null!;
    public SceneObject thunderTemplate = null!;

    private bool isAsked;

    public override bool Detect()
    {
        PlayAnim("NoBookIdle");
        mage.StandUp();
        IsInactive = true;
        return true;
    }

    /// <summary>Who reaches for him while something else still locks the input has not tapped in vain.</summary>
    protected override void FrameStep()
    {
        bool isTouched = InputManager.Instance.State == InputManager.TouchState.Down && col!.Bounds.Contains(level.TouchPosition());
        isAsked = mage.IsInactive && (isAsked || (isTouched && level.disableInput && !level.IsPausing));
        if (isAsked && !IsInactive && !level.disableInput)
        {
            Detect();
        }
    }

    public void SetBook() => PlayAnim("Default");

    /// <summary>Called by his clip "Magic".</summary>
    public void PlayThunderEffect()
    {
        PlaySound("Thunder");
        GameController.Instance.ShowParticle(thunderTemplate, thunderTemplate.Transform.Position);
    }
}
