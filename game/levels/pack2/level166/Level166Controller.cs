using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Charlotte's spyglass, which stays before the camera. The lich is found when his head is in its sights, and near enough.
/// It lies beside the <see cref="TouchScrollController"/> and the <see cref="CameraScrollController"/>.</summary>
public sealed class Level166Controller : SceneComponent
{
    private const float PointingRadius = 1;

    /// <summary>How far a finger may move in a tap, in units.</summary>
    private const float TapLength = 0.3f;
    private const float TurningTime = 0.5f;

    public Timeline director = null!;
    public SceneObject lichMask = null!;
    public PinchZoomController zoomController = null!;

    /// <summary>The least and the greatest camera size at which the lich is recognised.</summary>
    public Vector2 targetOrthoSize = new(3.99f, 5);

    /// <summary>The sights.</summary>
    public BoxCollider targetCol = null!;

    /// <summary>The glass: only what lies in it is seen.</summary>
    public CircleCollider lens = null!;
    public SceneObject lichHead = null!;
    public float finalOrthoSize;
    public Vector2 finalCameraPos;
    public SceneObject lich = null!;
    public Sound finalSound = null!;
    public Transform starPoint = null!;

    /// <summary>The window that is mirrored in the glass. It finds the star.</summary>
    public BoxCollider windowLightenCol = null!;
    public Star star = null!;

    /// <summary>The marks at the rim of the glass, which point outwards. Each is shown while there is more to see on its side, and a tap on it
    /// turns the glass there.</summary>
    public List<BoxCollider> ways = [];

    private BoxCollider? pressedWay;
    private Vector3 pressPoint;
    private Camera mCamera = null!;
    private float defaultOrthoSize;
    private bool isFinished;
    private bool isComplete;

    private CameraScrollController View => Get<CameraScrollController>()!;

    /// <summary>Whether the search goes on and that point is in the sights.</summary>
    public bool IsAimedAt(Transform thing) => !isFinished && targetCol.Bounds.Contains(thing.Position);

    /// <summary>Whether the search goes on and a finger comes down on that point, in the glass.</summary>
    public bool IsPointedAt(Transform thing) => !isFinished && GameController.Instance.IsTouchDown(lens)
        && Vector3.Distance(GameController.Instance.level.TouchPosition(), thing.Position) < PointingRadius;

    protected override void StartStep()
    {
        GameController.Instance.SetupTrackBindingToMainCamera(director, "Animation Track");
        mCamera = World.Camera;
        defaultOrthoSize = mCamera.Size;
        float scaleRatio = defaultOrthoSize / Camera.UsualSize;
        targetOrthoSize *= scaleRatio;
        finalOrthoSize *= scaleRatio;
    }

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        TurnByTap();
        if (mCamera.Size >= targetOrthoSize.X && mCamera.Size <= targetOrthoSize.Y && IsAimedAt(lichHead.Transform))
        {
            isFinished = true;
            StartRoutine(CoComplete());
        }
        else if (GameController.Instance.level.IsStarMode && windowLightenCol.Bounds.Contains(starPoint.Position with { Z = 0 }))
        {
            isFinished = true;
            star.Object.Active = true;
            star.StartAction(0, null);
        }
    }

    protected override void LateFrameStep()
    {
        if (!isComplete)
        {
            lichMask.Transform.Position = mCamera.Transform.Position with { Z = 0 };
            lichMask.Transform.LocalScale = new Vector3(mCamera.Size / defaultOrthoSize);
            ways.ForEach(way => way.Object.Active = !isFinished && Vector3.Distance(NextView(way), View.CurrentPosition) > TapLength);
        }
    }

    /// <summary>Where the view would be half a glass further on that side.</summary>
    private Vector3 NextView(BoxCollider way)
    {
        Vector2 side = Vector2.TransformNormal(Vector2.UnitX, Matrix3x2.CreateRotation(float.DegreesToRadians(way.Transform.LocalAngles.Z)));
        return View.AdjustPosition(View.CurrentPosition + new Vector3(side * mCamera.Size / 2, 0));
    }

    private void TurnByTap()
    {
        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Down)
        {
            (pressedWay, pressPoint) = (ways.Find(GameController.Instance.IsTouchDown), input.WorldTouchPosition);
        }
        else if (input.State == InputManager.TouchState.Up && pressedWay is { } way)
        {
            pressedWay = null;
            if (Vector3.Distance(input.WorldTouchPosition, pressPoint) < TapLength)
            {
                SoundManager.Instance.PlaySE("Swing");
                Get<TouchScrollController>()!.ScrollTo(NextView(way), TurningTime);
            }
        }
    }

    private IEnumerator CoComplete()
    {
        GameController game = GameController.Instance;
        game.SoundAndVibration(finalSound, Vibration.Mode.Nope);
        game.level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        zoomController.IsActive = false;
        Get<TouchScrollController>()!.DisableScroll(true);
        Get<CameraScrollController>()!.RemoveTarget();
        game.level.Announce("Found");

        (Vector3 from, float size) = (mCamera.Transform.Position, mCamera.Size);
        yield return game.CoTimeAction(0.5f, t =>
        {
            mCamera.Transform.Position = Vector3.Lerp(from, new Vector3(finalCameraPos, from.Z), MathF.Min(t, 1));
            mCamera.Size = float.Lerp(size, finalOrthoSize, MathF.Min(t, 1));
        });

        lichHead.Get<DissolveControl>()!.Enabled = true;
        lich.Active = true;
        yield return 2f;

        isComplete = true;
        yield return game.CoPlayDirector(director, null);
        game.level.CompleteDark(3012);
    }
}
