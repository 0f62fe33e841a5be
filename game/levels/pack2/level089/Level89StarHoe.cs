namespace Tamsel;

/// <summary>The farmer's hoe, which he lends only in star mode. It breaks the corn bin.</summary>
public sealed class Level89StarHoe : Level83Hoe
{
    public Unit farmer = null!;
    public BoxCollider foodCol = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        farmer.IsInactive |= !level.IsStarMode;
    }

    protected override void Complete()
    {
        isComplete = true;
        BarrelAnim.PlayAnim("Break", () => foodCol.Enabled = hoeOriginal.Active = true, isHandleInputState: true);
        Object.Active = false;
    }
}
