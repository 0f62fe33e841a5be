using Quorvik.Module;

namespace Tamsel;

/// <summary>Pinching widens the view until the far horse is in it. The archer grows with it, so that he can still be drawn.</summary>
public sealed class Level44Controller : PinchHandler
{
    /// <summary>The camera's size as the level is designed, and at the widest view.</summary>
    public float defaultOrthoSize;
    public float targetOrthoSize;

    /// <summary>The horse's way home, and the last picture.</summary>
    public Timeline director = null!;
    public SceneObject completeScreen = null!;
    public ScaleHandler bowScaleHandler = null!;

    private const int HeadlineId = 81;

    private float startOrthoSize;
    private float orthoMaxScale;

    /// <summary>How far the view is widened, from 0 to 1.</summary>
    private float currentT;
    private bool isAnimPlaying;

    public void StartCompleteAnim()
    {
        isAnimPlaying = true;
        World.Camera.Size = startOrthoSize; // the cut-scene is the same however far the player has zoomed
        GameController.Instance.PlayDirector(director, OnAnimEnd);
    }

    protected override void StartStep()
    {
        startOrthoSize = World.Camera.Size;
        orthoMaxScale = (targetOrthoSize / defaultOrthoSize) - 1;
    }

    protected override void FrameStep()
    {
        if (!isAnimPlaying && !GameController.Instance.level.disableInput)
        {
            currentT = Math.Clamp(currentT - HandlePinch(), 0, 1);
            World.Camera.Size = startOrthoSize * (1 + (orthoMaxScale * currentT));
            bowScaleHandler.UpdateScale(currentT);
        }
    }

    private void OnAnimEnd()
    {
        director.Enabled = false;
        World.Camera.Get<OrthoCameraAspectFitter>()?.AspectFit();
        World.Camera.Transform.Position = World.Camera.Transform.Position with { X = 0 };
        completeScreen.Active = true;
        GameController.Instance.level.CompleteSpecial(HeadlineId);
    }
}
