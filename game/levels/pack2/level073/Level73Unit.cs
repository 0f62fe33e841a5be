namespace Tamsel;

/// <summary>One of the party. He lands on whatever lies below him, rides along on the boat, and escapes at the door.</summary>
public class Level73Unit : DragAndDropUnit
{
    private const float DeepestDrop = 30;

    public Level73Controller controller = null!;

    private SceneObject? parent;

    /// <summary>Whether he has escaped.</summary>
    public bool IsGoaled { get; private set; }

    protected bool IsOnBoat { get; private set; }

    /// <summary>Whether he still stands on the bank where they began, which ends at the hall's x of 0.</summary>
    internal bool IsOnNearBank => !IsOnBoat && !IsGoaled && Transform.LocalPosition.X < 0;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        defaultPos = Transform.LocalPosition;
    }

    public override void EndDrag()
    {
        if (World.Ray(Transform.Position, -Vector2.UnitY, DeepestDrop, "Floor") is not { } hit)
        {
            GameController.Instance.ShowParticle(controller.splash, controller.splash.Transform.Position with { X = Transform.Position.X });
            BackToDefaultPosition();
            PlaySound("Reset");
            Detect(); // the scene shows how he takes the bath
            return;
        }

        Transform.Position = hit.Point with { Z = 0 };
        if (IsIntersects(controller.doorCol) && MayLeave())
        {
            IsGoaled = true;
            GameController.Instance.VibrationNope();
            controller.CheckComplete(this);
            Object.Active = false;
            return;
        }

        IsOnBoat = hit.Collider.Get<Level73Boat>() is not null;
        PlaySound("Landing");
        Object.Parent = IsOnBoat ? hit.Collider.Object : parent;
    }

    /// <summary>Asked when he is put down at the door.</summary>
    protected virtual bool MayLeave() => true;

    protected override void StartStep()
    {
        base.StartStep();
        parent = Object.Parent;
    }
}
