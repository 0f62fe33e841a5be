namespace Tamsel;

/// <summary>Abel, who smashes the cracked panel when he is put down at it. He looks left when he is not turned.</summary>
public sealed class Level271Abel : DragAndDropUnit
{
    public SpriteOrderByYPosition so = null!;
    public Level271Controller controller = null!;
    public SimpleAnimationController anim = null!;

    private const int CarriedOrder = 3000;

    private Vector3 moveStartPos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, CarriedOrder);
        moveStartPos = Transform.LocalPosition;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        so.UpdateOrder();
        float way = Transform.LocalPosition.X - moveStartPos.X;
        if (MathF.Abs(way) > 0.1f)
        {
            Transform.LocalAngles = new Vector3(0, way < 0 ? 0 : 180, 0);
        }

        if (!level.IsPausing && IsIntersects(controller.swordPanelCol))
        {
            controller.SwordPanelOpen(this);
        }
        else
        {
            PlaySound("Landing2");
        }
    }
}
