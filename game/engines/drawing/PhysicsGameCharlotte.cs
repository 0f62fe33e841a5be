namespace Tamsel;

/// <summary>Charlotte in the drawing game: she prays while the line is drawn.</summary>
public sealed class PhysicsGameCharlotte : PhysicsGameUnit
{
    public SimpleAnimationController anim = null!;

    public override void OnStartDrawLine() => anim.PlayAnimSimple("Pray");

    public override void SetActive(bool on)
    {
        base.SetActive(on);
        if (on)
        {
            anim.PlayDefault();
        }
    }
}
