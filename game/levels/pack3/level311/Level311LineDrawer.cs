namespace Tamsel;

/// <summary>A line that is there from the start, through all its points in the order of the scene, and follows those that move.</summary>
public sealed class Level311LineDrawer : LineDrawer
{
    public void UpdateLine() => DrawLine(currentSnapPoints.ConvertAll(snap => snap.Transform.Position));

    protected override void InitDrawing()
    {
        base.InitDrawing();
        currentSnapPoints.AddRange(snapPoints);
        UpdateLine();
    }
}
