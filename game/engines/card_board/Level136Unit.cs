namespace Tamsel;

/// <summary>A card of a <see cref="Level136Controller"/>. It needs <c>FixedOrder</c>, and must not have <c>IsBackToPosition</c>.</summary>
public sealed class Level136Unit : DragAndDropUnit
{
    public UnitId unitId;

    /// <summary>The figure that is shown instead of the card on its own place. It lies outside the card.</summary>
    public SceneObject? targetUnit;
    public SceneObject? shadow;

    private const int ListOrder = 100;

    private Level136Controller controller = null!;
    private Vector3 defaultListPos;

    public enum UnitId
    {
        Abel = 1,
        King,
        Princess,
        Minister,
        Patrick,
        Gordon,
        Soldier,
        Pepe,
        Lich,
        Mob,
        Farmer,
        Kai,
        Gil,
        DragonKing,
    }

    public void Level136Init(Level136Controller controller)
    {
        (this.controller, defaultListPos) = (controller, Transform.LocalPosition with { Z = 0 });
        level.SortSprites(Object, ListOrder);
        targetUnit?.Active = false;
    }

    /// <summary>While the lich is held, his voice takes the place of the music.</summary>
    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.StartDrag(this);
        if (unitId == UnitId.Lich)
        {
            SoundManager.Instance.PauseBGM();
            controller.PlayLichSound(true);
        }
    }

    public override void EndDrag()
    {
        if (unitId == UnitId.Lich)
        {
            SoundManager.Instance.ResumeBGM();
            controller.PlayLichSound(false);
        }

        base.EndDrag();
        controller.EndDrag(this);
    }

    public void BackToList()
    {
        SoundManager.Instance.PlaySE("Reset");
        Object.Parent = controller.ListTransform;
        Transform.LocalPosition = defaultListPos;
        level.SortSprites(Object, ListOrder);
    }

    public void ShowSprite(bool on) => Object.GetAllBelow<SpriteRenderer>().ForEach(picture => picture.Enabled = on);

    public void ShowShadow(bool on) => shadow?.Active = on;
}
