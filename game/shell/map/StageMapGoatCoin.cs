namespace Tamsel;

/// <summary>Marks a stage whose coin or fairy has been found.</summary>
public sealed class StageMapGoatCoin : SceneComponent
{
    public SceneObject coin = null!;
    public bool IsFairy;

    protected override void StartStep()
    {
        int level = Object.GetAbove<StageChip>()?.data?.level ?? 0;
        coin.Active = IsFairy ? User.Instance.IsFairy(level) : User.Instance.IsGoatCoin(level);
    }
}
