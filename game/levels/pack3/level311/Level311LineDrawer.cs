namespace Tamsel;

/// <summary>The cord that the player draws from ring to ring. It may be let go and taken up again at its end. Once it joins all rings it stays,
/// and follows those that move.</summary>
public sealed class Level311LineDrawer : LineDrawer
{
    public bool IsTied => IsInactive;

    public void UpdateLine() => DrawLine(currentSnapPoints.ConvertAll(snap => snap.Transform.Position));

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        if (points.Count == 0 || Vector3.Distance(point, points[^1] with { Z = point.Z }) > 2 * snapDistance)
        {
            base.StartDrag(point, offset);
        }
    }

    public override void EndDrag()
    {
        base.EndDrag();
        IsInactive = currentSnapPoints.Count == snapPoints.Count;
        level.Announce(IsTied ? "Tied" : "Loose");
    }
}
