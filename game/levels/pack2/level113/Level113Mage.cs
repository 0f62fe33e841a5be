namespace Tamsel;

/// <summary>The mage in the distance: the lower he is dragged, the nearer and larger he is. His parent stands at the origin. He announces
/// (<see cref="PuzzleShow"/>) "Missed" and the ending "Arrived".</summary>
public sealed class Level113Mage : DragAndDropUnit
{
    /// <summary>His lowest and his highest y, and his scale at each.</summary>
    public Vector2 moveYRange;
    public Vector2 scaleRange;
    public Vector2 targetPos;
    public BoxCollider targetCol = null!;
    public List<SpriteRenderer> cactus = [];

    private const int InFront = 15;
    private const int Behind = -5;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.UpdateScreenSize();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        UpdateScale();
        foreach (SpriteRenderer plant in cactus)
        {
            plant.Order = plant.Transform.Position.Y < Transform.Position.Y ? InFront : Behind;
        }

        return isEnded;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (IsIntersects(targetCol))
        {
            Transform.Position = new Vector3(targetPos, 0);
            level.EndAfter("Arrived", level.CompleteWithUIVictory);
        }
        else
        {
            level.Announce("Missed");
        }

        UpdateScale();
    }

    private void UpdateScale()
    {
        float y = Math.Clamp(Transform.LocalPosition.Y, moveYRange.X, moveYRange.Y);
        Transform.Position = Transform.LocalPosition with { Y = y };
        Transform.LocalScale = new Vector3(float.Lerp(scaleRange.X, scaleRange.Y, (y - moveYRange.X) / (moveYRange.Y - moveYRange.X)));
    }
}
