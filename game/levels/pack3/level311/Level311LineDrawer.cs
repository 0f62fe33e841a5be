namespace Tamsel;

/// <summary>A drawing whose points can move after it is drawn.</summary>
public sealed class Level311LineDrawer : LineDrawer
{
    public void UpdateLine() => DrawLine(currentSnapPoints.ConvertAll(snap => snap.Transform.Position));
}
