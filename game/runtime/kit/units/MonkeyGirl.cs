namespace Tamsel;

/// <summary>A figure in a crowd, drawn in front of those who stand higher on the screen.</summary>
public sealed class MonkeyGirl : SceneComponent
{
    /// <summary>How far Pepe's feet are above his position, in units.</summary>
    private const float PepeHeight = 0.24f;

    public SpriteRenderer body = null!;
    public SpriteRenderer head = null!;
    public bool IsPepe;

    protected override void StartStep()
    {
        float y = Transform.Position.Y + (IsPepe ? PepeHeight : 0);
        body.Order = -(int)(y * 100);
        head.Order = body.Order + 1;
    }
}
