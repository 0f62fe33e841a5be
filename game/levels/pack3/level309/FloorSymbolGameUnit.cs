namespace Tamsel;

/// <summary>A friend who first stands on a plate, and then goes through the door.</summary>
public sealed class FloorSymbolGameUnit : DragAndDropOrderUnit
{
    /// <summary>1 and 2 are those who are thrown out again.</summary>
    public int id;
    public SceneObject sweat = null!;

    private const float WalkTime = 0.7f;

    private FloorSymbolGame game = null!;
    private Level309Controller controller = null!;
    private bool isFinalAction;

    /// <summary>The plate on which he stands, or -1.</summary>
    public int FloorId { get; set; } = -1;

    public bool IsExit { get; private set; }

    public void InitGame(FloorSymbolGame game) => this.game = game;

    public void StartFinalAction(Level309Controller controller) =>
        (this.controller, isFinalAction, defaultPos) = (controller, true, Transform.LocalPosition);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!isFinalAction)
        {
            game.StartDragUnit(this);
        }
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (level.IsPausing)
        {
            EndDragNoSound();
        }
        else if (isFinalAction && IsIntersects(controller.doorCol))
        {
            GoIn();
        }
        else if (isFinalAction && IsTapped(defaultPos))
        {
            StartRoutine(CoWalkIn());
        }
        else if (!isFinalAction && game.EndDragUnit(this))
        {
            GameController.Instance.SortSprites(Object, defaultOrder);
        }
        else
        {
            base.EndDrag();
        }
    }

    private void GoIn()
    {
        (IsExit, Object.Active) = (true, false);
        controller.ExitDoor(this);
    }

    /// <summary>The door is open, and a touch is invitation enough.</summary>
    private IEnumerator CoWalkIn()
    {
        IsInactive = true;
        Object.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Walk", isHandleInputState: false);
        yield return GameController.Instance.CoMove(Transform, controller.doorCol.Transform.Position, WalkTime);
        GoIn();
    }
}
