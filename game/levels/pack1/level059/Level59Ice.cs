namespace Tamsel;

/// <summary>A frozen bat. Whoever drops it into Patrick's lemonade is answered by the scene's state "Cooled".</summary>
public sealed class Level59Ice : PhysicalUnit
{
    public BoxCollider glassCol = null!;

    public override void EndDrag()
    {
        if (IsIntersects(glassCol))
        {
            level.Announce("Cooled");
            Object.Destroy();
        }
    }
}
