namespace Tamsel;

/// <summary>The skeleton master in Mammon's room. He snatches the eye when he is carried past it, and keeps it as long as he is held.</summary>
public sealed class Level262Master : DragAndDropUnit
{
    public Level262Controller controller = null!;
    public BoxCollider handCol = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>The eye in his hand.</summary>
    public SceneObject blackGem = null!;

    private const int SafeOrder = 1;
    private const int CarriedOrder = 20;

    public bool IsGem { get; private set; }

    public void CatchGem()
    {
        anim.PlayAnim("GetGem", null);
        IsGem = blackGem.Active = true;
        level.PlaySEInList("SkullLaugh");
    }

    public void SetDefault()
    {
        anim.PlayDefault();
        IsGem = blackGem.Active = false;
        BackToDefaultPosition();
        GameController.Instance.SortSprites(Object, SortingLayer.Bg, SafeOrder);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, SortingLayer.Overlay, CarriedOrder);
        anim.PlayAnim("Drag", null);
        level.PlaySEInListLoop(Level262Controller.Rattle);
    }

    /// <summary>He is not kept on the screen, since his way leads to the header.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = point + offset + draggingOffset;
        if (!IsGem && handCol.Bounds.Overlaps(controller.mammon.eyeCol.Bounds))
        {
            controller.RemoveEye();
        }

        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        level.StopSEInListLoop(Level262Controller.Rattle);
        if (IsGem)
        {
            controller.TakeBackEye();
        }
        else
        {
            base.EndDrag();
            SetDefault();
        }
    }
}
