namespace Tamsel;

/// <summary>The window through which the flood comes in. A finger holds its shutters closed.</summary>
public sealed class Level129Window : MultiTouchUnit
{
    public Level129Controller controller = null!;

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (Follow(fingerId))
        {
            Hold(true);
        }
    }

    /// <summary>The shutters open when the last finger lifts, or a dialog takes it away.</summary>
    public override void TouchUpAll()
    {
        base.TouchUpAll();
        Hold(false);
    }

    private void Hold(bool isHeld)
    {
        controller.IsReduceWaterfall = isHeld;
        PlayAnim(isHeld ? "Held" : "Default");
    }
}
