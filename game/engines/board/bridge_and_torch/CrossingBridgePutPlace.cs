namespace Tamsel;

/// <summary>A place at one end of the bridge of a <see cref="CrossingBridgePuzzle"/>, on which one traveller waits to cross.</summary>
public sealed class CrossingBridgePutPlace : SceneComponent
{
    /// <summary>0 and 1 lie on the start side, the others on the far side.</summary>
    public int id;

    /// <summary>Where a traveller's feet may be let go.</summary>
    public BoxCollider col = null!;

    public CrossingBridgeUnit? unit { get; set; }

    public bool IsStartSide => id < 2;
}
