namespace Tamsel;

/// <summary>A hook that is bitten only while it rests, so that no passing fish spoils the way to a deeper one or back.</summary>
public sealed class Level125Hook : FishingHook
{
    private float lastY;
    private bool isMoving;

    public override bool EnableBite() => base.EnableBite() && !isMoving;

    protected override void FrameStep()
    {
        base.FrameStep();
        (isMoving, lastY) = (Transform.LocalPosition.Y != lastY, Transform.LocalPosition.Y);
    }
}
