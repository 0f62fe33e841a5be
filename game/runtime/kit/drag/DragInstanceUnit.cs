namespace Tamsel;

/// <summary>Is dragged in the place of a thing of the scene, which is away meanwhile.</summary>
public class DragInstanceUnit : DragAndDropUnit
{
    public SceneObject original = null!;

    /// <summary>Who wants it. Without him, the original always comes back.</summary>
    public SimpleAnimationController? targetAnimController;
    public BoxCollider? targetCollider;

    /// <summary>What he does when he gets it.</summary>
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

    /// <summary>He has done it. Here the thing comes back; levels override it to keep what has changed.</summary>
    public virtual void AnimCallback() => HideAndShowOriginal();

    public void HideAndShowOriginal()
    {
        original.Active = true;
        SoundManager.Instance.PlaySE("Reset");
        Object.Active = false;
    }
}
