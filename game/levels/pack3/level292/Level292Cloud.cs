namespace Tamsel;

/// <summary>A cloud that merges with the one it is dropped on. The largest becomes Abel's dream.</summary>
public sealed class Level292Cloud : DragAndDropUnit
{
    public int MyLevel = 1;

    /// <summary>On the largest cloud: what must cover the place where Abel lies.</summary>
    public BoxCollider? BalloonFootCol;

    private const int CarriedOrder = 1000;

    /// <summary>New snores pass behind the largest cloud.</summary>
    private const int DreamOrder = 500;

    private Level292Controller controller = null!;
    private Vector3 taken;

    public void InitGame(Level292Controller controller)
    {
        Init(GameController.Instance.level);
        this.controller = controller;
        Settle();
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        taken = Transform.Position;
        GameController.Instance.SortSprites(Object, CarriedOrder);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Settle();
        if (level.IsPausing)
        {
            return;
        }

        if (MyLevel >= controller.CloudFinalLevel)
        {
            controller.CheckCloudBalloonDrop(this);
        }
        else if (!controller.CheckCloudMerge(this) && !controller.isBalloonShown && IsIntersects(controller.abel.col!))
        {
            Refuse();
        }
    }

    /// <summary>Abel wants no dream while he stands, and no small one when he lies. What hides him flies back.</summary>
    public void Refuse()
    {
        if (IsIntersects(controller.abel.col!))
        {
            Transform.Position = taken;
        }

        level.Announce(controller.abel.IsDown ? "TooSmall" : "StillAwake");
    }

    private void Settle() =>
        GameController.Instance.SortSprites(Object, controller.CloudOrder() + (MyLevel >= controller.CloudFinalLevel ? DreamOrder : 0));
}
