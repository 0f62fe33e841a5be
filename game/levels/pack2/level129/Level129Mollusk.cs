namespace Tamsel;

/// <summary>The mollusk, who swims on the flood until he is put into the wall as the missing step.</summary>
public sealed class Level129Mollusk : DragAndDropUnit
{
    public Level129Controller controller = null!;

    /// <summary>The local x at which he turns, left and right.</summary>
    public Vector2 swimRange = new(-5, 5);

    public float swimSpeed = 2;
    public bool isRightDir = true;

    /// <summary>His place in the wall, and the step that he becomes there.</summary>
    public BoxCollider targetCol = null!;
    public SceneObject molluskStairs = null!;

    private const int defaultOrder = 1;

    private Vector3 dragStartPos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.DisableScroll(true);
        dragStartPos = Transform.LocalPosition;
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    /// <summary>Unlike other things he is not kept on the first screen.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        controller.DisableScroll(false);
        if (IsIntersects(targetCol))
        {
            PlaySound("Solved2");
            GameController.Instance.VibrationNope();
            (molluskStairs.Active, Object.Active) = (true, false);
            return;
        }

        PlaySound("Reset");
        Transform.LocalPosition = dragStartPos;
        level.SortSprites(Object, defaultOrder);
        level.Announce("WrongPlace");
    }

    protected override void FrameStep()
    {
        if (IsDragging)
        {
            return;
        }

        float x = Transform.LocalPosition.X + (swimSpeed * World.FrameTime * (isRightDir ? 1 : -1));
        isRightDir = x <= swimRange.X || (isRightDir && x < swimRange.Y);
        Transform.LocalPosition = Transform.LocalPosition with { X = Math.Clamp(x, swimRange.X, swimRange.Y) };
        Transform.LocalAngles = new Vector3(0, isRightDir ? 0 : 180, 0);
    }
}
