namespace Tamsel;

/// <summary>Rock that stops every arrow.</summary>
public sealed class MineRock : ArrowTarget
{
    /// <summary>Shown where an arrow has hit.</summary>
    public SceneObject chips = null!;

    public MineRock() => hp = 0;

    protected override void OnArrowHit()
    {
        chips.Transform.Position = hitPoint;
        chips.Active = true;
        MineDungeon.Remark("ArrowStopped");
    }
}
