/*
 * On release, EndDrag sorts the dropped unit and whoever it touches into a Gil and a rider,
 * whichever of them was carried. If either is missing the drag ends normally; a walking Gil takes
 * off through the controller, and a flying one just seats the rider.
 */
namespace Tamsel;

/// <summary>Somebody on the mattresses. Abel or Patrick brought together with Gil gets on his back; the king cannot be lifted.</summary>
public sealed class Level291DragAndDropUnit : DragAndDropOrderUnit
{
    public Level291Controller controller = null!;
    public Type type;

    /// <summary>The riders, on the flying Gil only.</summary>
    public SceneObject? abel;
    public SceneObject? patrick;

    public enum Type
    {
        Abel,
        Patrick,
        Gil,
        FlyingGil,
        DragonKing,
    }

    public bool IsActive => Object.Active;

    public void SetUnitOnFlyingGil(Type type)
    {
        (SceneObject rider, Unit walker) = type == Type.Patrick ? (patrick!, controller.Patrick) : (abel!, controller.Abel);
        (rider.Active, walker.Object.Active) = (true, false);
        SoundManager.Instance.PlaySE("Solved");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => type != Type.DragonKing && base.UpdateDrag(point, offset);

    public override void EndDrag()
    {
        // Cleared here because the mounting branches skip base.EndDrag, and Level291Unit ignores
        // the tilt while this is set.
        IsDragging = false;
        (Level291DragAndDropUnit? gil, Level291DragAndDropUnit? rider) = type switch
        {
            Type.Abel or Type.Patrick => (FirstMet(controller.Gil, controller.FlyingGil), this),
            Type.Gil or Type.FlyingGil => (this, FirstMet(controller.Abel, controller.Patrick)),
            _ => (null, null),
        };
        if (gil is null || rider is null || level.IsPausing)
        {
            base.EndDrag();
        }
        else if (gil.type == Type.Gil)
        {
            controller.SetGilFly(rider);
        }
        else
        {
            gil.SetUnitOnFlyingGil(rider.type);
        }
    }

    /// <summary>
    /// Returns the first match in argument order, so Abel wins over Patrick when both touch Gil, or
    /// null if there is none. Units that are hidden or already falling do not count.
    /// </summary>
    private Level291DragAndDropUnit? FirstMet(params Level291DragAndDropUnit[] others) =>
        others.FirstOrDefault(other => other.IsActive && !other.IsInactive && IsIntersects(other.col!));
}
