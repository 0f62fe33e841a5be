namespace Tamsel;

/// <summary>Lets the player drag the view where no other thing lies in front of this one.</summary>
public class TouchScrollControllerUnit : Unit
{
    public CameraScrollController cameraScrollController = null!;

    /// <summary>What the finger moves and the camera follows.</summary>
    public Transform scrollTarget = null!;

    /// <summary>The units that the view moves when a finger crosses the screen.</summary>
    public float moveRatio = 20;

    /// <summary>Whether a second finger holds the view still.</summary>
    public bool IsMultiTouchDisableScroll;

    private bool isDisabled;
    private Vector2 lastPoint;

    /// <summary>Holds the view still, or lets the player move it.</summary>
    public void DisableScroll(bool disable) => isDisabled = disable;

    /// <summary>Glides to a point. Meanwhile the player cannot move the view.</summary>
    public void ScrollTo(Vector3 target, float time) => cameraScrollController.ScrollTo(scrollTarget, target, time, DisableScroll);

    public void SetCenterPosition(Vector3 pos) => cameraScrollController.Move(scrollTarget, pos);

    public override void StartDrag(Vector3 point, Vector3 offset) => lastPoint = World.Camera.WorldToViewport(point);

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (isDisabled || (IsMultiTouchDisableScroll && InputManager.Instance.IsMultiTouch))
        {
            return true;
        }

        Vector2 place = World.Camera.WorldToViewport(point);
        SetCenterPosition(scrollTarget.Position - new Vector3((place - lastPoint) * moveRatio, 0));
        lastPoint = place;
        return false;
    }

    protected override void StartStep()
    {
        base.StartStep();
        cameraScrollController.SetTarget(scrollTarget);
    }
}
