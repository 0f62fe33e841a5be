namespace Tamsel;

/// <summary>A weight that the player carries about.</summary>
public class TempleObject : DragAndDropUnit
{
    public int weight = 1000;
}
