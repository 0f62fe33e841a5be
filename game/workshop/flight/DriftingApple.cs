namespace Tamsel;

/// <summary>An apple that crosses the sky from the right, each time at a height drawn by chance.</summary>
public sealed class DriftingApple : SceneComponent
{
    private const float Edge = 9;

    /// <summary>In units a second.</summary>
    public float speed = 4;

    /// <summary>The lowest and the highest place at which it comes.</summary>
    public Vector2 heights = new(-4, 7);

    public void Enter() => Transform.Position = new Vector3(Edge, Util.RandF(heights), 0);

    protected override void StartStep() => Enter();

    protected override void FrameStep()
    {
        Transform.Position -= new Vector3(speed * World.FrameTime, 0, 0);
        if (Transform.Position.X < -Edge)
        {
            Enter();
        }
    }
}
