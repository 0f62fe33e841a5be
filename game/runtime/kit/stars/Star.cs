namespace Tamsel;

/// <summary>The star that a level hides. It is there only when the player looks for it.</summary>
public class Star : Unit
{
    private const int FoundOrder = 101;

    private SpriteRenderer? Picture => Object.GetBelow<SpriteRenderer>(hiddenToo: true);

    public override void Init(Level level)
    {
        base.Init(level);
        Object.Active &= level.IsStarMode;
    }

    /// <summary>Whoever finds the star calls action 0: it appears in front of everything.</summary>
    public override void StartAction(int id, Unit? invoker)
    {
        SetLayer(SortingLayer.Overlay);
        SetOrder(FoundOrder);
        base.StartAction(id, invoker);
    }

    /// <summary>The star is the player's.</summary>
    public void FoundStar(bool isShowPopup) => GameController.Instance.level.AquireStar(isShowPopup);

    public void SetOrder(int order) => Picture?.Order = order;

    public void SetLayer(SortingLayer layer) => Picture?.Layer = layer;

    public void SetMaskInteraction(MaskMode mask) => Picture?.Mask = mask;
}
