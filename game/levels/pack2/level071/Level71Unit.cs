namespace Tamsel;

/// <summary>One of the party. He stays where he is put on the floor, and turns to the middle. Unturned, he looks to the left.</summary>
public class Level71Unit : DragAndDropUnit
{
    public Level71Controller controller = null!;

    /// <summary>Where he can stand. Without it he always goes back.</summary>
    public BoxCollider? floor;
    public SceneObject? sweat;

    /// <summary>Who is moved less far than this has only been tapped.</summary>
    protected const float TapLength = 0.05f;

    private Vector3 lastPos;

    /// <summary>How far he has been moved in this drag, to tell a tap from it.</summary>
    protected float draggingLength { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (defaultPos, lastPos, draggingLength) = (Transform.LocalPosition, Transform.Position, 0);
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        draggingLength += Vector3.Distance(lastPos, Transform.Position);
        lastPos = Transform.Position;
        return isOver;
    }

    public override void EndDrag()
    {
        bool stays = Settle();
        if (draggingLength > TapLength)
        {
            PlaySound(stays ? "Landing2" : "Reset");
        }
    }

    public void ShowSweat(float time) => StartRoutine(CoSweat(time));

    /// <summary>Leaves him where he was put, or sends him back. Returns whether he stays.</summary>
    protected bool Settle()
    {
        bool stays = floor?.Bounds.Contains(Transform.Position) == true;
        if (!stays)
        {
            BackToDefaultPosition();
        }

        if (floor is not null)
        {
            FaceMiddle();
        }

        controller.SortTargetUnits();
        return stays;
    }

    protected void FaceMiddle() => Transform.LocalAngles = new Vector3(0, Transform.Position.X < 0 ? 180 : 0, 0);

    private IEnumerator CoSweat(float time)
    {
        sweat?.Active = true;
        yield return time;
        sweat?.Active = false;
    }
}
