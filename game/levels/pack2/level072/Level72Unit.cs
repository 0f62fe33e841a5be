namespace Tamsel;

/// <summary>A piece of ground with one of the friends on it.</summary>
public sealed class Level72Unit : DragAndDropUnit
{
    /// <summary>Two pieces so near lie on each other, and not side by side.</summary>
    private const float Crowded = 1.5f;

    public Level72Controller controller = null!;
    public SceneObject shadow = null!;

    /// <summary>Who stands on it.</summary>
    public ClipPlayer rider = null!;

    private Vector3 start;

    public bool IsFalling { get; private set; }

    public bool IsFallEnd { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        start = Transform.Position;
        base.StartDrag(point, offset);
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (controller.units.Exists(piece => piece != this && Vector3.Distance(piece.Transform.Position, Transform.Position) < Crowded))
        {
            Transform.Position = start; // nobody stands on somebody else's ground
        }

        PlaySound("Landing2");
        controller.SortUnit();
    }

    public void StartFall()
    {
        if (!IsFalling)
        {
            IsInactive = IsFalling = true;
            shadow.Active = false;
            level.CancelDrag(this);
            level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
            rider.Play("Fall");
            StartRoutine(CoFalling());
        }
    }

    private IEnumerator CoFalling()
    {
        foreach (float _ in controller.Fall(Transform, speed: 1, spinGain: 360, height: 3))
        {
            yield return null;
        }

        (IsFallEnd, Object.Active) = (true, false);
        controller.CheckComplete();
    }
}
