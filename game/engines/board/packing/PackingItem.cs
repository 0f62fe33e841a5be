namespace Tamsel;

/// <summary>A thing of several cells for a <see cref="PackingBox"/>. It is not scaled or turned, says <c>FixedOrder="true"</c>, and is touched
/// on its cells only, so it needs no collider. It may have the states "Taken", "Packed" and "Loose".</summary>
public sealed class PackingItem : DragAndDropUnit
{
    /// <summary>Above 0, and another one for each item.</summary>
    public int id;

    /// <summary>A child in the middle of the anchor cell.</summary>
    public Transform center = null!;

    /// <summary>Its cells, counted from the anchor, which comes first as 0 0.</summary>
    public List<Cell> cells = [];

    /// <summary>Its main picture. Others on it share its drawing order.</summary>
    public SpriteRenderer sr = null!;

    /// <summary>The share of a cell's width that a marker covers.</summary>
    private const float CheckerSize = 0.95f;

    private readonly List<SceneObject> checkers = [];
    private List<Renderer> looks = [];

    public PackingBox box { get; private set; } = null!;

    public void InitItem(PackingBox box)
    {
        this.box = box;
        looks = Object.GetAllBelow<Renderer>(hiddenToo: true);
        foreach (Cell cell in cells)
        {
            Vector3 middle = center.LocalPosition + (new Vector3(cell.X, cell.Y, 0) * box.CellSize);
            BoxCollider zone = Object.Add<BoxCollider>();
            (zone.Size, zone.Offset, zone.Trigger) = (new Vector2(box.CellSize), middle.AsVector2(), true);
            SceneObject checker = box.checkerBoxTemplate.Clone(Object);
            (checker.Transform.LocalPosition, checker.Transform.LocalScale) = (middle, new Vector3(CheckerSize * box.CellSize));
            checkers.Add(checker);
        }

        ShowChecker(false);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        UpdateSortingOrder(Common.DRAGGING_SPRITE_ORDER);
        ShowChecker(true);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        ShowChecker(false);
        bool isPacked = box.OnDropItem(this);
        if (!isPacked)
        {
            Uncover(box.items);
        }

        UpdateSortingOrder(isPacked ? 0 : box.MaxOrder(this) + 1);
        PlayAnimIfAny(isPacked ? "Packed" : "Loose");
        if (isPacked)
        {
            GameController.Instance.VibrationPop();
        }
    }

    public void ShowChecker(bool on) => checkers.ForEach(checker => checker.Active = on);

    public void UpdateSortingOrder(int order) => looks.ForEach(picture => picture.Order = order);
}
