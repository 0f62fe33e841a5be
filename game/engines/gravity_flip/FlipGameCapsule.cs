namespace Tamsel;

/// <summary>A glass jar over a gem, which a <see cref="FlipGameSwitch"/> opens. It begins closed.</summary>
public sealed class FlipGameCapsule : FlipGameTarget
{
    public FlipGameGem myGem = null!;
    public SceneObject capsule = null!;

    public void SetCapsule(bool on) => (myGem.IsActive, capsule.Active) = (!on, on);

    protected override void StartStep() => SetCapsule(true);
}
