namespace Tamsel;

/// <summary>A rope of the crossing. Tilting swings it only while the monkey hangs on it.</summary>
public sealed class Level101Rope : Rope
{
    private const float TiltForce = 75;

    /// <summary>Where the monkey hangs.</summary>
    public SceneObject catchPoint = null!;
    public GyroController gyro = null!;
    public Level101Monkey monkey = null!;

    /// <summary>Whether catching it wins the level.</summary>
    public bool IsGoal;

    public Vector2 TipVelocity() => tip.rb.Velocity;

    protected override void StartStep()
    {
        base.StartStep();
        Object.GetAllBelow<Level101RopeNode>().ForEach(node => node.Init(this));
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        if (monkey.CurrentRope == this && !IsGoal)
        {
            PushByTilt(gyro, TiltForce);
        }
    }
}
