namespace Tamsel;

/// <summary>The hidden star of a level. Its object is active only in star mode.</summary>
public class Star : Unit
{
    private const int FoundOrder = 101;

    internal SpriteRenderer? Picture => Object.GetBelow<SpriteRenderer>(hiddenToo: true);

    public override void Init(Level level)
    {
        base.Init(level);
        Object.Active &= level.IsStarMode;
    }

    /// <summary>Action 0 finds the star. Every action first moves its picture in front of everything.</summary>
    public override void StartAction(int id, Unit? invoker)
    {
        SetLayer(SortingLayer.Overlay);
        SetOrder(FoundOrder);
        base.StartAction(id, invoker);
    }

    /// <summary>Gives the star to the player, which ends the level.</summary>
    public void FoundStar(bool isShowPopup) => GameController.Instance.level.AquireStar(isShowPopup, Picture);

    public void SetOrder(int order) => Picture?.Order = order;

    public void SetLayer(SortingLayer layer) => Picture?.Layer = layer;

    public void SetMaskInteraction(MaskMode mask) => Picture?.Mask = mask;
}
