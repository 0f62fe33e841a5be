namespace Tamsel;

/// <summary>An endless strip: it moves sideways at an even pace and jumps back by one repeat when it has gone far enough.</summary>
public class Level113LaborGroup : SceneComponent
{
    public bool isRightDir = true;

    /// <summary>The length after which the strip repeats, in units.</summary>
    public float len = 60;

    /// <summary>Units a second; 0 stops the strip.</summary>
    public float speed = 0.2f;

    /// <summary>How far from the world's middle it jumps back.</summary>
    public float tx = 30;

    protected override void FrameStep()
    {
        int sign = isRightDir ? 1 : -1;
        float x = Transform.Position.X + (sign * World.FrameTime * speed);
        Transform.Position = Transform.Position with { X = sign * x >= tx ? x - (sign * len) : x };
    }
}
