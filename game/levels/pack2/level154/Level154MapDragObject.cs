using Quorvik.Module;

namespace Tamsel;

/// <summary>The loose end of the road on the stage map, which a finger pulls out to the other side of the gap.</summary>
public sealed class Level154MapDragObject : SceneComponent, IDragHandler
{
    /// <summary>How near the target the end must be dropped, in pixels of the map.</summary>
    private const float detectLen = 100;

    /// <summary>The length at which <see cref="pathDragging"/> is drawn.</summary>
    private const float PathLength = 300;

    public SceneObject pathDragging = null!;
    public Transform targetPoint = null!;
    public Transform myPoint = null!;
    public SceneObject pathDefault = null!;
    public Level154StageMap controller = null!;

    private bool isComplete;
    private Vector2 dragPoint;

    private bool IsDone => isComplete || controller.IsFinished;

    public void OnBeginDrag(PointerEvent touch)
    {
        if (!IsDone)
        {
            Stretch(Vector2.Zero);
            (pathDragging.Active, pathDefault.Active) = (true, false);
            GameController.Instance.SoundAndVibration(controller.connectStartSound, Vibration.Mode.Pop);
        }
    }

    public void OnDrag(PointerEvent touch)
    {
        if (!IsDone)
        {
            Stretch(dragPoint + (touch.Delta / new Vector2(Transform.Scale.X, Transform.Scale.Y)));
        }
    }

    public void OnEndDrag(PointerEvent touch)
    {
        if (IsDone)
        {
            return;
        }

        pathDragging.Active = false;
        isComplete = Vector2.Distance(myPoint.Area.AnchoredPosition + dragPoint, targetPoint.Area.AnchoredPosition) <= detectLen;
        if (isComplete)
        {
            controller.Complete();
        }
        else
        {
            pathDefault.Active = true;
            SoundManager.Instance.PlaySE("Reset");
        }
    }

    private void Stretch(Vector2 end)
    {
        dragPoint = end;
        pathDragging.Transform.LocalScale = new Vector3(end.Length() / PathLength, 1, 1);
        pathDragging.Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(end.Y, end.X)));
    }
}
