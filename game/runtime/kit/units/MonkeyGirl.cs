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
        int order = -(int)(y * 100);
        if (body.Figure is { } figure)
        {
            Painter.Renumber<Renderer>(figure, order); // a figure keeps its parts together under one number
        }
        else
        {
            (body.Order, head.Order) = (order, order + 1);
        }
    }
}
