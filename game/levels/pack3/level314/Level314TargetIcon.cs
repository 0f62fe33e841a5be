/*
 * Shows a sword or healing choice over a fighter and passes a tap on to the controller, which
 * keeps the first one of a turn. Level314Unit.InitGame must set unit before that.
 */
namespace Tamsel;

/// <summary>Offers a fighter as a target. A tap on it chooses him.</summary>
public sealed class Level314TargetIcon : Unit
{
    public SpriteRenderer icon = null!;
    public Sprite attackIcon = null!;
    public Sprite recoverIcon = null!;
    public Level314Controller controller = null!;

    public Level314Unit unit { get; set; } = null!;

    public void Show(bool isAttack)
    {
        icon.Sprite = isAttack ? attackIcon : recoverIcon;
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    public override bool Detect()
    {
        controller.OnPressTargetIcon(unit);
        return base.Detect();
    }
}
