using Quorvik.Module;

namespace Tamsel;

/// <summary>A statue that keeps its balance only if it gets both wings at once. The left one, tried on Gil, frees a fairy.</summary>
public sealed class Level279 : MultiTouchLevel
{
    public PinchZoomController pinchZoomController = null!;
    public TouchScrollControllerUnit touchScrollController = null!;
    public CameraScrollController cameraScrollController = null!;
    public Level279Statue statue = null!;

    /// <summary>Where on Gil the left wing frees the fairy.</summary>
    public BoxCollider gilWingCol = null!;

    /// <summary>The wing that he wears for a moment.</summary>
    public NoiseDead gilWingDummy = null!;
    public SceneObject faily = null!;

    private bool isFailyChecked;
    private bool isRDragging;
    private bool isLDragging;
    private bool isCompleteStart;

    public void StartDrag(bool isR)
    {
        SetDragging(isR, true);
        pinchZoomController.IsActive = false;
    }

    public void EndDrag(Level279StatueWing wing)
    {
        SetDragging(wing.isR, false);
        if (!wing.isR && !isFailyChecked && !IsPausing && wing.IsIntersects(gilWingCol))
        {
            isFailyChecked = true;
            StartRoutine(CoShowFaily());
        }

        pinchZoomController.IsActive = !isCompleteStart && !isRDragging && !isLDragging;
    }

    /// <summary>Takes the view away from the player, and glides back to the whole picture.</summary>
    public void SetCameraDefault(float time)
    {
        isCompleteStart = true;
        pinchZoomController.IsActive = false;
        touchScrollController.DisableScroll(true);
        cameraScrollController.RemoveTarget();
        StartRoutine(CoCameraDefault(time));
    }

    private void SetDragging(bool isR, bool isHeld) => (isRDragging, isLDragging) = isR ? (isHeld, isLDragging) : (isRDragging, isHeld);

    private IEnumerator CoCameraDefault(float time)
    {
        Camera camera = World.Camera;
        (float size, Vector3 place) = (camera.Size, camera.Transform.Position);
        float wholeSize = camera.Get<OrthoCameraAspectFitter>()!.DefaultOrthoGraphicSize;
        yield return GameController.Instance.CoTimeAction(time, t =>
        {
            camera.Size = float.Lerp(size, wholeSize, MathF.Min(t, 1));
            camera.Transform.Position = Vector3.Lerp(place, new Vector3(0, 0, place.Z), MathF.Min(t, 1));
        });
    }

    private IEnumerator CoShowFaily()
    {
        SetInputState(false);
        statue.ReleaseWings();
        gilWingDummy.Object.Active = true;
        gilWingDummy.Dead(2, 0, isSetInactive: true);
        PlaySEInList("DummyWing");
        this.Announce("Fitted");
        yield return 1f;

        faily.Active = true;
        if (!User.Instance.IsFairy(279))
        {
            SoundManager.Instance.PlaySE("Solved");
        }

        yield return GameController.Instance.CoMove(faily.Transform, faily.Transform.Position + (Vector3.UnitY * 2), 0.5f);

        // The other wing may have set the statue falling meanwhile.
        SetInputState(!isCompleteStart);
    }
}
