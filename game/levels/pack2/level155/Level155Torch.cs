namespace Tamsel;

/// <summary>The torch from the wall, whose flame lights the candle.</summary>
public sealed class Level155Torch : DragAndDropOrderUnit
{
    public BoxCollider fireCol = null!;

    /// <summary>The wick.</summary>
    public BoxCollider candleCol = null!;
    public Level155Candle candle = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (fireCol.Bounds.Overlaps(candleCol.Bounds))
        {
            candle.Fire();
        }

        return isOver;
    }
}
