namespace Tamsel;

/// <summary>A key of the heap, or half of the star's key.</summary>
public sealed class Level115Key : DragAndDropUnit
{
    /// <summary>Whether it opens the door.</summary>
    public bool IsAnswer;

    /// <summary>The bit of the key that opens the door.</summary>
    public BoxCollider? answerCol;

    public bool IsStarKey;

    /// <summary>The point of a half that must meet the other half's.</summary>
    public Transform? starPoint;

    private const float Gravity = 60;

    private Level115Controller controller = null!;

    public SpriteRenderer sr { get; private set; } = null!;

    public void InitKey(Level115Controller controller) => (sr, this.controller) = (Get<SpriteRenderer>()!, controller);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        sr.Order = Common.DRAGGING_SPRITE_ORDER;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        controller.SortKeys(this);
        if (IsAnswer && answerCol!.Bounds.Overlaps(controller.targetCol.Bounds))
        {
            Transform.Position = new Vector3(controller.answerPos, 0);
            controller.Complete(this);
        }
        else if (!IsStarKey || !controller.CheckFindStar())
        {
            if (!IsAnswer && IsIntersects(controller.targetCol))
            {
                level.Announce("WrongKey");
            }

            StartRoutine(CoFall());
        }
    }

    private IEnumerator CoFall()
    {
        for (float speed = 0; !IsDragging && Transform.Position.Y > controller.floorY; speed += Gravity * World.FrameTime)
        {
            Transform.Position -= new Vector3(0, float.Min(speed * World.FrameTime, Transform.Position.Y - controller.floorY), 0);
            yield return null;
        }

        PlaySound("Clink");
    }
}
