namespace Tamsel;

/// <summary>The key in the speech balloon. In star mode it also fits the chest that a fight leaves behind.</summary>
public sealed class Level32Key : DragAndDropUnit
{
    public SceneObject starTreasure = null!;
    public Star star = null!;

    public override bool Detect()
    {
        if (base.Detect())
        {
            return true;
        }

        if (level.IsStarMode && starTreasure.Active && IsIntersects(starTreasure.Get<BoxCollider>()!))
        {
            SetInputState(false);
            Object.Parent!.Active = false;
            starTreasure.Get<SimpleAnimationController>()!.PlayAnim("Open", () => star.FoundStar(isShowPopup: true));
            return true;
        }

        level.Announce("KeyBack");
        return false;
    }
}
