/*
 * Passes a drag on to the listed sliding units in list order, so that one finger moves them
 * together, each by its own direction, ratio and limits.
 */
namespace Tamsel;

/// <summary>Slides several things with one finger.</summary>
public class MultiSlidingUnit : Unit
{
    public List<SlidingUnit> slidingUnits = [];

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        foreach (SlidingUnit unit in slidingUnits)
        {
            unit.StartDrag(point, offset);
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = false;
        foreach (SlidingUnit unit in slidingUnits)
        {
            // The |= does not short-circuit, so units after one that returns true are still moved.
            isOver |= unit.UpdateDrag(point, offset);
        }

        return isOver;
    }

    public override void EndDrag()
    {
        foreach (SlidingUnit unit in slidingUnits)
        {
            unit.Detect();
        }
    }
}
