/*
 * Keeps the scroll target between its starting height and scrollMaxY, turns the arrow with its
 * position, and plays the ending. Clocks and dragged units hold the scrolling through
 * SetDisableScroll, and the unit that gets out second calls Complete. That routine stops input and
 * scrolling before it moves the camera itself.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Scrolls up and down the tower, and shows all of it in the end.</summary>
public sealed class Level152Controller : TouchScrollController
{
    public float scrollMaxY = 100;
    public Vector2 finalCameraPos = new(0, 112);
    public float finalCameraOrtho = 34.85f;

    /// <summary>A tap on it goes to the top of the tower, and from there back to the door.</summary>
    public BoxCollider arrow = null!;

    /// <summary>Shown when the camera begins to pull back.</summary>
    public SceneObject gate = null!;

    private const float ClimbTime = 0.8f;

    private float scrollMinY;

    public void SetDisableScroll(bool on) => DisableScroll(on);

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
        base.StartStep();
        // The height at the start becomes the lower limit. It must not lie above scrollMaxY, or
        // Math.Clamp throws.
        scrollMinY = scrollTarget.Position.Y;
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        scrollTarget.Position = new Vector3(0, Math.Clamp(scrollTarget.Position.Y, scrollMinY, scrollMaxY), 0);
        // With limits of 0 and 100 the middle is 50: at 49 the arrow is unflipped and a tap goes
        // to 100, at 50 it is flipped and a tap goes to 0.
        bool isLow = scrollTarget.Position.Y < (scrollMinY + scrollMaxY) / 2;
        arrow.Transform.LocalScale = new Vector3(1, isLow ? 1 : -1, 1);
        if (GameController.Instance.level.IsTouchObject(arrow))
        {
            SoundManager.Instance.PlaySE("Swing");
            ScrollTo(new Vector3(0, isLow ? scrollMaxY : scrollMinY, 0), ClimbTime);
        }
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SetDisableScroll(true);
        cameraScrollController.RemoveTarget();
        level.Announce("Through");
        yield return 1f;
        gate.Active = true;
        Camera camera = World.Camera;
        (Vector3 start, float startSize) = (camera.Transform.Position, camera.Size);
        float size = finalCameraOrtho * (camera.Get<OrthoCameraAspectFitter>()?.OrthoScale ?? 1);
        yield return GameController.Instance.CoTimeAction(2, share =>
        {
            float t = MathF.Min(share, 1);
            // The camera keeps its own Z, since finalCameraPos gives only X and Y.
            camera.Transform.Position = Vector3.Lerp(start, new Vector3(finalCameraPos, start.Z), t);
            camera.Size = float.Lerp(startSize, size, t);
        });
        yield return 0.2f;
        level.CompleteWithUIVictory();
    }
}
