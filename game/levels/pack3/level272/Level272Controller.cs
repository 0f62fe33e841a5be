/*
 * Sets up the camera for a zoomable scene and plays its ending. Level272SleepingZzz calls Complete
 * when the correct snore is dropped on its target. From there CoComplete locks input and zoom,
 * swaps the sleeping friends for the walking ones and moves them off, while CoResetCamera brings
 * the camera to its final view.
 */
namespace Tamsel;

/// <summary>The friends sleep under a snore that is not theirs. When it is back with the dragon king, they wake and walk on.</summary>
public sealed class Level272Controller : SceneComponent
{
    public SceneObject finalObject = null!;
    public float startOrthoSize;
    public SceneObject defaultCharas = null!;
    public SceneObject completeCharas = null!;
    public PinchZoomController pinchZoomController = null!;
    public PinchZoomCenterHandler centerHandler = null!;

    /// <summary>Where the camera looks in the end.</summary>
    public Vector2 finalView;

    private const float FinalOrthoSize = 8.5f;
    private const float ExitX = -6;

    public void Complete()
    {
        finalObject.Active = true;
        StartRoutine(CoComplete());
    }

    protected override void StartStep()
    {
        // Must come before the size is changed, as the ratio needs the old one: from 10 to a start
        // of 5 it is 2, but afterwards it would be 1.
        World.Content.PreparePictures(Object, World.Camera.Size / startOrthoSize);
        World.Camera.Size = startOrthoSize;
        World.Camera.Transform.Position = new Vector3(centerHandler.orthoMinPos, World.Camera.Transform.Position.Z);
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        pinchZoomController.IsActive = false;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Returned");
        yield return 0.5f;
        (defaultCharas.Active, completeCharas.Active) = (false, true);
        // Not waited for, so the camera glides for 2 seconds during the 2.5 seconds of the walk
        // and is in place before the victory.
        StartRoutine(CoResetCamera(2));
        yield return GameController.Instance.CoMove(completeCharas.Transform, completeCharas.Transform.Position with { X = ExitX }, 2.5f);
        completeCharas.Active = false;
        level.CompleteWithUIVictory();
    }

    private IEnumerator CoResetCamera(float time)
    {
        Camera camera = World.Camera;
        (float size, Vector3 view) = (camera.Size, camera.Transform.Position);
        centerHandler.Enabled = false;
        yield return GameController.Instance.CoTimeAction(time, t =>
        {
            camera.Size = float.Lerp(size, FinalOrthoSize, MathF.Min(t, 1));
            camera.Transform.Position = Vector3.Lerp(view, new Vector3(finalView, view.Z), MathF.Min(t, 1));
        });
    }
}
