namespace Tamsel;

/// <summary>The end of a chain of bodies, which a finger pulls about by its <see cref="TargetJoint"/>.</summary>
public sealed class Level105Tail : DragAndDropUnit
{
    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        PlaySound("Rattle");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Get<TargetJoint>()!.Target = Follow(point, offset);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Get<TargetJoint>()!.Target = null;
    }
}
