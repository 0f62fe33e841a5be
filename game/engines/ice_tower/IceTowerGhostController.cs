using Platform.Sounds;

namespace Tamsel;

/// <summary>Knows the ghosts below its object, and whom they are after.</summary>
public sealed class IceTowerGhostController : SceneComponent
{
    public IceTowerMage mage = null!;
    public Sound frozenSound = null!;
    public Sound reviveSound = null!;

    public List<IceTowerGhost> ghosts { get; private set; } = [];

    protected override void StartStep()
    {
        ghosts = Object.GetAllBelow<IceTowerGhost>();
        ghosts.ForEach(ghost => ghost.Init(this));
    }
}
