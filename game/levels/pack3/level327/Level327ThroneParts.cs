namespace Tamsel;

/// <summary>A piece of furniture that falls when the breaking line comes near.</summary>
public sealed class Level327ThroneParts : SceneComponent
{
    public BrokenFloor brokenFloor = null!;
    public Transform breakingLine = null!;

    /// <summary>How far from its place the line is then.</summary>
    public float offsetX;

    private bool isFalling;

    protected override void FrameStep()
    {
        if (!isFalling && breakingLine.Position.X >= Transform.Position.X + offsetX)
        {
            isFalling = true;
            brokenFloor.Fall();
        }
    }
}
