namespace Tamsel;

/// <summary>The stars above the storm. The sky stands still while a line is drawn on it.</summary>
public sealed class Level133Sky : ConstellationDrawer
{
    public Level133Controller controller = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (points.Count > 0)
        {
            controller.SetScrollDisable(true);
        }
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsComplete())
        {
            controller.Complete();
        }
        else
        {
            controller.SetScrollDisable(false);
            AnnounceMiss();
        }
    }

    public override Vector3 ConvertPoint(Vector3 point) => point with { Y = point.Y - controller.container.Position.Y };
}
