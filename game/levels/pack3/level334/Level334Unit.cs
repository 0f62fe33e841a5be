/*
 * Lets a figure be dragged on and off the pedestals: StartDrag has the controller free the one it
 * stood on, and EndDrag asks for an empty one.
 */
namespace Tamsel;

/// <summary>Somebody who can stand on a pedestal.</summary>
public sealed class Level334Unit : DragAndDropOrderUnit
{
    public Level334Controller controller = null!;

    private Quaternion defaultRotation;

    public override void Init(Level level)
    {
        base.Init(level);
        defaultRotation = Transform.LocalRotation;
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.StartDrag(this);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!controller.EndDrag(this))
        {
            BackToDefaultPosition();
            // The right pedestal turns a figure round, so going home must undo that too.
            Transform.LocalRotation = defaultRotation;
            PlaySound("Reset");
        }
    }
}
