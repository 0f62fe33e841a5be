namespace Tamsel;

/// <summary>Gordon walks to and fro below the mirrors. His reflection goes along, at the height of the mirror that is nearest to him.</summary>
public sealed class Level191Gordon : DragAndDropUnit
{
    public Level191Controller controller = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.Announce("Walking");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = Transform.Position with { X = Follow(point, offset).X };
        float x = Transform.Position.X;
        Vector3 nearest = controller.mirrors[0].Transform.Position;
        foreach (IceTowerMirror mirror in controller.mirrors)
        {
            nearest = MathF.Abs(mirror.Transform.Position.X - x) < MathF.Abs(nearest.X - x) ? mirror.Transform.Position : nearest;
        }

        controller.gordonMirroredCol.Transform.Position = nearest with { X = (nearest.X + x) / 2 };
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        level.Announce("Standing");
    }
}
