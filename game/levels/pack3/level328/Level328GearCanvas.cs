namespace Tamsel;

/// <summary>Lies over the stage map with the gear that has been its settings icon, and goes with it.</summary>
public sealed class Level328GearCanvas : SceneComponent
{
    public Level328DraggingGear gear = null!;
}
