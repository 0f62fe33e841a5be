namespace Tamsel;

/// <summary>A place on the map to which a companion can be called.</summary>
public sealed class LuciferLevelMapTarget : SceneComponent
{
    /// <summary>The way that leads there once somebody has come.</summary>
    public SceneObject path = null!;

    public Season3_6SpecialStageChip? chip { get; set; }

    protected override void StartStep() => Object.Active = LuciferLevelCoverButton.IsGathering;
}
