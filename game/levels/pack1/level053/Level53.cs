namespace Tamsel;

/// <summary>A level of stacked figures: who stands higher is drawn in front, and of two under a finger the lower one is taken.</summary>
public sealed class Level53 : Level
{
    public SpriteRenderer WallL = null!;
    public SpriteRenderer WallR = null!;

    public override void SortUnits()
    {
        int order = 0;
        foreach (Unit unit in units.Where(unit => !unit.FixedOrder).OrderBy(unit => unit.Transform.Position.Y))
        {
            order += unit.SetSortingOrder(order);
        }
    }

    public override int SortBySpriteOrder(SceneObject a, SceneObject b) => (FrontPicture(a), FrontPicture(b)) switch
    {
        ({ } first, { } second) when first.Layer == second.Layer => first.Order < second.Order ? -1 : 1,
        _ => base.SortBySpriteOrder(a, b),
    };

    protected override void StartStep()
    {
        base.StartStep();
        WallController.Place(WallL.Transform, -1);
        WallController.Place(WallR.Transform, 1);
    }
}
