namespace Tamsel;

/// <summary>Casts a growing spell when he is touched, one at a time.</summary>
public sealed class Level18Mage : Unit
{
    public Level18PinchHandler pinchHandler = null!;

    public override bool Detect()
    {
        if (pinchHandler.IsScaling)
        {
            return false;
        }

        SimpleAnimationController anim = Get<SimpleAnimationController>()!;
        anim.PlayAnim("Magic", () => anim.PlayAnimSimple("Default"), isHandleInputState: true);
        pinchHandler.StartScaling();
        return true;
    }
}
