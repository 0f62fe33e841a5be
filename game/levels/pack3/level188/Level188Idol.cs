namespace Tamsel;

/// <summary>The idol stays only on the switch, and weighs nothing while it is carried. From a table it goes home, and the level announces
/// "Giddy".</summary>
public sealed class Level188Idol : TempleObject
{
    public Collider seat = null!;
    public List<Collider> tables = [];
    public WeightObject load = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        load.IsWeightActive = false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        load.IsWeightActive = true;
    }

    public override bool Detect()
    {
        if (level.IsPausing)
        {
            return false;
        }

        if (IsIntersects(seat))
        {
            Transform.Position = seat.Transform.Position;
            PlaySound("Landing2");
            return true;
        }

        if (tables.Exists(IsIntersects))
        {
            level.Announce("Giddy");
        }

        return false;
    }
}
