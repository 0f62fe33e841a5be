namespace Tamsel;

/// <summary>The two wanderers of <see cref="Level39"/>, who take the way they are dropped on.</summary>
public sealed class Level39Unit : DragAndDropUnit
{
    public BoxCollider ColL = null!;
    public BoxCollider ColR = null!;
    public BoxCollider starCol = null!;

    /// <summary>The pair is as wide as a way: it keeps its middle under the finger, so that the finger chooses, whoever of the two was taken.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset) => base.UpdateDrag(point, offset with { X = 0 });

    public override void EndDrag()
    {
        Level39 maze = (Level39)level;
        if (IsIntersects(ColL) || IsIntersects(ColR))
        {
            bool isR = !IsIntersects(ColL);
            maze.OnPressButton(isR);
            StandAt(isR ? ColR : ColL);
        }
        else if (maze.IsStarMode && maze.currentMap.id == 0 && IsIntersects(starCol))
        {
            maze.SwitchToStarMap();
            StandAt(starCol);
        }
        else
        {
            base.EndDrag();
        }
    }

    private void StandAt(BoxCollider way) => (IsDragging, Transform.Position) = (false, way.Transform.Position);
}
