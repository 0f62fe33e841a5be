/*
 * Lifting a weight takes it off its plate and changes the balance at once; dropping it over a
 * plate adds it there.
 */
namespace Tamsel;

/// <summary>Something that is put on a plate of the <see cref="MansionBalance"/>.</summary>
public sealed class MansionBalanceWeight : DragAndDropOrderUnit
{
    public MansionBalance balance = null!;
    public int Weight;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        balance.BlockMoved(this);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        bool isR = IsIntersects(balance.colR);
        // SetOnPlate must stay last, as it changes the scales; a weight that touches both plates
        // goes to the right one.
        if (level.IsPausing || !(isR || IsIntersects(balance.colL)) || !balance.SetOnPlate(this, isR))
        {
            base.EndDrag();
        }
    }
}
