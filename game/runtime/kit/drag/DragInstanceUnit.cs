namespace Tamsel;

/// <summary>A copy that is dragged in place of an object of the scene. The original is hidden meanwhile.</summary>
public class DragInstanceUnit : DragAndDropUnit
{
    public SceneObject original = null!;

    /// <summary>The figure that receives it. Without one, the original always comes back.</summary>
    public SimpleAnimationController? targetAnimController;
    public BoxCollider? targetCollider;

    /// <summary>The state that the receiver plays when it is dropped on <see cref="targetCollider"/>.</summary>
    public string animKey = "";

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        IsDragging = true;
        original.Active = false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (targetAnimController is not null && IsIntersects(targetCollider!))
        {
            targetAnimController.PlayAnim(animKey, AnimCallback, isHandleInputState: true);
            Object.Active = false;
        }
        else
        {
            HideAndShowOriginal();
        }
    }

    /// <summary>Called when the receiver's state has ended. It shows the original again; levels override it to keep the change.</summary>
    public virtual void AnimCallback() => HideAndShowOriginal();

    public void HideAndShowOriginal()
    {
        original.Active = true;
        SoundManager.Instance.PlaySE("Reset");
        Object.Active = false;
    }
}
