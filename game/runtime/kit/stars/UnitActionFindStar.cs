namespace Tamsel;

/// <summary>Gives the star to the player and celebrates it.</summary>
public sealed class UnitActionFindStar : UnitAction
{
    /// <summary>Plays its state "Found".</summary>
    public SimpleAnimationController anim = null!;

    public override void Execute(Unit unit, Unit? invoker)
    {
        Star star = Get<Star>()!;
        star.FoundStar(isShowPopup: false);
        SoundManager.Instance.PlaySE("Shining");
        anim.PlayAnim("Found", () => unit.level.ShowStarPopup(star.Picture), isHandleInputState: false);
    }
}
