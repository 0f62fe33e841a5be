namespace Tamsel;

/// <summary>Kai, who is there twice: with the letter in his beak, and with the key.</summary>
public sealed class Level219Kai : DragAndDropUnit
{
    public SimpleAnimationController anim = null!;
    public BoxCollider keyRect = null!;
    public BoxCollider lockRect = null!;
    public Level219Canvas canvas = null!;
    public bool HasKey;
    public SceneObject? key;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!HasKey)
        {
            anim.PlayAnimSimple("Flying", isHandleInputState: false);
        }

        level.PlaySEInList("Bird");
        level.PlaySEInList("BirdVoice");
    }

    public override void EndDrag()
    {
        bool isOnTarget = !level.IsPausing && IsIntersects(HasKey ? lockRect : keyRect);
        if (isOnTarget && HasKey)
        {
            canvas.OpenCage();
            (key!.Active, IsInactive, IsBackToPosition) = (false, true, false);
            base.EndDrag();
        }
        else if (isOnTarget)
        {
            // The finger is up already, so he waits with the key where he can be picked up again.
            canvas.StartDragKey();
            canvas.KaiWithKey.IsDragging = false;
            canvas.KaiWithKey.BackToDefaultPosition();
        }
        else
        {
            base.EndDrag();
            anim.PlayDefault();
        }
    }

    /// <summary>With the key he is first shown under the finger, which is not his home.</summary>
    protected override void StartStep()
    {
        Vector3 home = defaultPos;
        base.StartStep();
        defaultPos = home;
    }
}
