namespace Tamsel;

/// <summary>Kai, who picks up a torch by flying over it, once its line is tied. From then on the line follows him.</summary>
public sealed class Level311Kai : DragAndDropUnit
{
    public BoxCollider targetTorch = null!;
    public Level311LineDrawer lineDrawer = null!;

    /// <summary>A child of his that marks where he holds the torch.</summary>
    public Transform torchPos = null!;

    public bool HasTorch { get; private set; }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (HasTorch)
        {
            lineDrawer.UpdateLine();
        }
        else if (lineDrawer.IsTied && IsIntersects(targetTorch))
        {
            HasTorch = true;
            targetTorch.Object.Parent = Object;
            targetTorch.Transform.LocalPosition = torchPos.LocalPosition;
            lineDrawer.UpdateLine();
            level.Announce("Taken");
        }

        return isOver;
    }
}
