namespace Tamsel;

/// <summary>Lets a finger pan over the flooded town while it holds nothing else.</summary>
public sealed class Level127Controller : SceneComponent
{
    public Transform cameraTarget = null!;
    public CameraScrollController cameraScrollController = null!;

    /// <summary>The units that the view moves when a finger crosses the height of the screen.</summary>
    public float moveRatio = 15;

    private bool isScrolling;

    /// <summary>Whether a worker, an obstacle or the ending holds the view.</summary>
    public bool IsLaborDragging { get; set; }

    protected override void StartStep() => cameraScrollController.SetTarget(cameraTarget);

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        isScrolling |= input.State == InputManager.TouchState.Down;
        isScrolling &= input.IsTouching && !IsLaborDragging && !GameController.Instance.level.disableInput;
        if (isScrolling)
        {
            cameraScrollController.Move(cameraTarget, cameraTarget.Position - new Vector3(input.ViewportMove() * moveRatio, 0));
        }
    }
}
