namespace Tamsel;

/// <summary>Lets the player drag the view to and fro, anywhere on the screen.</summary>
public class TouchScrollController : SceneComponent
{
    public CameraScrollController cameraScrollController = null!;

    /// <summary>What the finger moves and the camera follows.</summary>
    public Transform scrollTarget = null!;

    /// <summary>The units that the view moves when a finger crosses the height of the screen.</summary>
    public float moveRatio = 20;

    private bool isDisabled;
    private bool isScrolling;

    /// <summary>Switches scrolling off or on. It resumes only with a new touch.</summary>
    public void DisableScroll(bool disable) => (isDisabled, isScrolling) = (disable, false);

    /// <summary>Glides to a point. Meanwhile the player cannot move the view.</summary>
    public void ScrollTo(Vector3 target, float time) => cameraScrollController.ScrollTo(scrollTarget, target, time, DisableScroll);

    public void SetPosition(Vector3 pos) => cameraScrollController.Move(scrollTarget, pos);

    protected override void StartStep() => cameraScrollController.SetTarget(scrollTarget);

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        InputManager input = InputManager.Instance;
        if (level.IsFinished || (isDisabled && !level.disableInput))
        {
            return;
        }

        isScrolling = !level.disableInput && input.State != InputManager.TouchState.Up && (isScrolling || input.State == InputManager.TouchState.Down);
        if (isScrolling)
        {
            SetPosition(scrollTarget.Position - new Vector3(input.ViewportMove() * moveRatio, 0));
        }
    }
}
