namespace Tamsel;

/// <summary>A figure that is carried freely and put down on the topmost floor at that x. It then looks the way it was moved; unturned, it
/// looks left.</summary>
public class LandingKnight : DragAndDropUnit
{
    private float lastX;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastX = Transform.Position.X;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        float size = World.Camera.Size;
        if (World.Ray(new Vector3(Transform.Position.X, 1.2f * size, 0), -Vector2.UnitY, 2.4f * size, "Floor") is not { } floor)
        {
            BackToDefaultPosition();
            return;
        }

        SetPosition(floor.Point with { Z = 0 });
        Face(right: Transform.Position.X >= lastX);
        PlaySound("Landing2");
    }

    protected void Face(bool right) => Transform.LocalAngles = new Vector3(0, right ? 180 : 0, 0);
}
