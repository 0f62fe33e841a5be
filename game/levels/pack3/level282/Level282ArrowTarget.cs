namespace Tamsel;

/// <summary>The patch on the cliff, in which an arrow sticks.</summary>
public sealed class Level282ArrowTarget : ArrowTarget
{
    public Level282PulledArrow pulledArrow = null!;

    public void SetHp(int hp) => this.hp = hp;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        pulledArrow.Show();
    }
}
