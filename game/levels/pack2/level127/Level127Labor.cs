namespace Tamsel;

/// <summary>A worker who waits to be picked up.</summary>
public sealed class Level127Labor : Unit
{
    public Level127DraggingLabor draggingLabor = null!;

    public override bool Detect()
    {
        PlaySound("Select2");
        draggingLabor.ForceStart(this);
        Object.Active = false;
        return true;
    }
}
