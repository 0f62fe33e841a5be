/*
 * Keeps the sleeping and the waking state of a hero and the rules for dragging him. GetCrown leads
 * to Wakeup, which swaps the bodies and makes him draggable. When a drag ends he is set on the
 * ground first, and then either goes back, if the level is pausing, or is left to OnDrop of the
 * subclass.
 */
namespace Tamsel;

/// <summary>A hero who lies asleep. Once he is awake he can be dragged along the floor.</summary>
public abstract class Level167Hero : Level167Unit
{
    public SceneObject BodyDown = null!;
    public SceneObject BodyUp = null!;
    public Transform CenterWakeup = null!;

    private float defaultY;

    public bool IsWakeUp { get; private set; }

    public override void GetCrown()
    {
        Wakeup();
        PlaySound("Sword4");
    }

    public void Wakeup()
    {
        (BodyDown.Active, BodyUp.Active, IsInactive, IsWakeUp) = (false, true, false, true);
        medicineTargetCol = BodyUp.GetBelow<BoxCollider>()!;
        SetCenter(CenterWakeup.Position);
    }

    /// <summary>Puts him on the ground, facing the way he was dragged.</summary>
    public void ResetPosition()
    {
        Transform.LocalAngles = new Vector3(0, Transform.LocalPosition.X < defaultPos.X ? 180 : 0, 0);
        Transform.Position = Transform.Position with { Y = defaultY };
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        // From here on the start of this drag is the place he returns to. ResetPosition also
        // compares with it: dragged from X 2 to X 1, he is turned by 180 degrees.
        defaultPos = Transform.LocalPosition;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        ResetPosition();
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else
        {
            OnDrop();
        }
    }

    protected abstract void OnDrop();

    protected override void CreateStep() => defaultY = Transform.Position.Y;
}
