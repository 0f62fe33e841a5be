namespace Tamsel;

/// <summary>The tall flower whose bud holds the star. Outside star mode, lightning goes through it.</summary>
public sealed class Level163Stem : Unit
{
    public Star star = null!;

    private SimpleAnimationController anim = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        col!.Enabled = level.IsStarMode;
        if (level.IsStarMode)
        {
            anim = Get<SimpleAnimationController>()!;
            anim.PlayAnimSimple("StarIdle");
        }
    }

    public void Break()
    {
        SetInputState(false);
        anim.PlayAnim("Break", () => star.StartAction(0, null));
    }
}
