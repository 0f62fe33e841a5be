namespace Tamsel;

/// <summary>Rolls to the right while the world is tilted, and falls where its ledge ends.</summary>
public sealed class Level10Rock : SceneComponent
{
    private const float LeastTilt = 0.2f;
    private const float Speed = 0.02f;

    /// <summary>Where the ledge ends.</summary>
    public float targetX = -1.5f;

    /// <summary>How far it has rolled there.</summary>
    public float targetRotZ = -45;
    public GyroController gyroController = null!;
    public Unit knightAndGoblin = null!;

    private float startX;
    private bool isAnimStarted;

    /// <summary>It has hit somebody.</summary>
    public void OnRockFall()
    {
        GameController.Instance.VibrationNope();
        knightAndGoblin.StartAction(1, null);
    }

    protected override void StartStep() => startX = Transform.Position.X;

    protected override void FrameStep()
    {
        if (isAnimStarted)
        {
            return;
        }

        float tilt = gyroController.Acceleration.X;
        if (tilt >= LeastTilt)
        {
            Transform.Position += new Vector3(tilt * Speed, 0, 0);
        }

        float x = Transform.Position.X;
        Transform.LocalAngles = new Vector3(0, 0, (x - startX) / (targetX - startX) * targetRotZ);
        if (x >= targetX)
        {
            isAnimStarted = true;
            GameController.Instance.PlayAnimation(Get<ClipPlayer>(), "Falling");
        }
    }
}
