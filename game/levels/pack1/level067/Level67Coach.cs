namespace Tamsel;

/// <summary>Abel on his end of the seesaw, by which it can be worked just as well.</summary>
public sealed class Level67Coach : Unit
{
    public Level67Seesaw seesaw = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        seesaw.Pull(point.Y + offset.Y, isDragonEnd: false);
        return false;
    }
}
