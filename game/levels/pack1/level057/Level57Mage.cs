namespace Tamsel;

/// <summary>Gordon, who calls the thunder while a finger rests on him.</summary>
public sealed class Level57Mage : MultiTouchUnit
{
    public Level57Controller controller = null!;

    public bool IsTouching { get; private set; }

    public override void TouchStartAny()
    {
        base.TouchStartAny();
        IsTouching = true;
        PlayAnim("Call");
        controller.TouchMageOrCloud();
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        IsTouching = false;
        PlayAnim("Default");
    }
}
