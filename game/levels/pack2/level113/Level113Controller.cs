namespace Tamsel;

/// <summary>A pinch draws the camera back and lowers it.</summary>
public sealed class Level113Controller : PinchHandler
{
    /// <summary>The camera's size and height when it is nearest, and when it is farthest.</summary>
    public float defaultOrthoSize;
    public float targetOrthoSize;
    public float startCameraY = 5;
    public float targetCameraY = -10;

    /// <summary>The camera's size on a screen as wide as the stage.</summary>
    private const float StageSize = 12.8f;

    /// <summary>From 0, nearest, to 1.</summary>
    private float currentT;

    /// <summary>Comes near again by itself, for the ending.</summary>
    public void ZoomIn(float time)
    {
        float from = currentT;
        GameController.Instance.TimeAction(time, t => currentT = from * (1 - t));
    }

    protected override void StartStep()
    {
        float fit = World.Camera.Size / StageSize;
        (defaultOrthoSize, targetOrthoSize) = (defaultOrthoSize * fit, targetOrthoSize * fit);
    }

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (!level.IsFinished)
        {
            currentT = Math.Clamp(currentT - (level.disableInput ? 0 : HandlePinch()), 0, 1);
            Camera camera = World.Camera;
            camera.Size = float.Lerp(defaultOrthoSize, targetOrthoSize, currentT);
            camera.Transform.Position = camera.Transform.Position with { Y = float.Lerp(startCameraY, targetCameraY, currentT) };
        }
    }
}
