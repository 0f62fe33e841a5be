namespace Tamsel;

/// <summary>Rolls the star out of its cover while the world is tilted to the left. Being a star itself, it runs only in star mode.</summary>
public sealed class Level85Star : Star
{
    public Star star = null!;
    public GyroController gyro = null!;

    /// <summary>The push that brings it out: the tilt in g, added up over the frames.</summary>
    public float targetLen = 50;

    /// <summary>How far it rolls on its way, in degrees.</summary>
    public float targetRotZ = 180;
    public Transform targetPos = null!;

    private float currentAmount;
    private Vector3 startPos;

    protected override void StartStep()
    {
        base.StartStep();
        startPos = star.Transform.Position;
    }

    protected override void FrameStep()
    {
        if (level.disableInput)
        {
            return;
        }

        currentAmount = TiltPush.Gather(currentAmount, -gyro.Acceleration.X);
        TiltPush.Place(star.Transform, startPos, targetPos.Position, targetRotZ, currentAmount / targetLen);
        if (currentAmount >= targetLen)
        {
            star.SetMaskInteraction(MaskMode.None);
            star.Transform.LocalAngles = Vector3.Zero;
            star.StartAction(0, null);
        }
    }
}
