namespace Tamsel;

/// <summary>One of many who stand in a crowd: whoever stands lower is in front.</summary>
public sealed class MonkeyGirl : SceneComponent
{
    /// <summary>By how much Pepe's feet are above his place.</summary>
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
