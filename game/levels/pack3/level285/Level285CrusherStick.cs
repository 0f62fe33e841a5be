/*
 * Two instances of this class take turns, and at each change one shows its twin through other and
 * hides itself. The table one only travels, and dropping it on the mortar hands over to the twin.
 * That twin is kept within maxLen of center, turns the distance it covers into grinding, and hands
 * back once the flower is powder, which also frees the mortar to be dragged.
 */
namespace Tamsel;

/// <summary>The pestle. There are two: the one on the table is carried to the mortar, where its twin takes over and grinds.</summary>
public sealed class Level285CrusherStick : DragAndDropOrderUnit
{
    /// <summary>The point in the mortar from which the grinding one may move by <see cref="maxLen"/>.</summary>
    public Transform? center;
    public float maxLen;
    public bool IsOnTable;
    public Level285Controller controller = null!;
    public Level285CrusherStick other = null!;

    private const float SecondsBetweenRubs = 0.5f;
    private const float Toughness = 0.6f;

    private float lastSETime;
    private Vector3 defaultScale;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (defaultScale, Transform.LocalScale) = (Transform.LocalScale, Vector3.One);
        if (IsOnTable)
        {
            GameController.Instance.SortSprites(Object, SortingLayer.Default, dragOrder);
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        // Grinding counts the distance left after the clamp below, so pushing outward against the
        // limit without moving does nothing.
        Vector3 before = Transform.Position;
        base.UpdateDrag(point, offset);
        if (IsOnTable)
        {
            return false;
        }

        Vector3 reach = Transform.Position - center!.Position;
        if (reach.Length() > maxLen)
        {
            Transform.Position = center.Position + (Vector3.Normalize(reach) * maxLen);
        }

        Grind(Vector3.Distance(before, Transform.Position));
        if (controller.flower.IsPowder)
        {
            (other.Object.Active, controller.crusher.IsInactive, Object.Active) = (true, false, false);
        }

        return controller.flower.IsPowder;
    }

    public override void EndDrag()
    {
        Transform.LocalScale = defaultScale;
        // Once the flower is powder, the table pestle no longer goes into the mortar and takes the
        // ordinary end of a drag.
        if (IsOnTable && !level.IsPausing && !controller.flower.IsPowder && IsIntersects(controller.crusherCol))
        {
            SoundManager.Instance.PlaySE("Switch3");
            EndDragNoSound();
            (other.Object.Active, Object.Active) = (true, false);
        }
        else
        {
            base.EndDrag();
        }

        if (IsOnTable)
        {
            GameController.Instance.SortSprites(Object, SortingLayer.Bg, defaultOrder);
        }
    }

    private void Grind(float distance)
    {
        if (!controller.flower.IsInCrusher || distance <= 0)
        {
            return;
        }

        if (World.Time - lastSETime >= SecondsBetweenRubs)
        {
            lastSETime = World.Time;
            level.PlaySEInList("Rub");
            level.Announce("Rubbed");
        }

        // The quotient is the seconds a whole flower would take: 0.06 units in this frame give 0.6
        // / 0.06 = 10 s, so a frame of 0.02 s takes 0.002 off flowerVal.
        controller.flower.UpdateToPowder(Toughness / distance);
    }
}
