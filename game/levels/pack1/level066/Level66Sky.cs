namespace Tamsel;

/// <summary>The sky that carries the sun. Every drag turns it.</summary>
public sealed class Level66Sky : DragAndDropUnit
{
    public Transform sky = null!;

    private readonly SkyDial dial = new();

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dial.Grab(point);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        dial.Turn(sky, point);
        return false;
    }
}
