namespace Tamsel;

/// <summary>The dark tomb, in which the kings are only half there.</summary>
public sealed class Level122Controller : PinchHandler
{
    private const float KingOpacity = 0.6f;

    public Level122Darkness darkness = null!;
    public List<SpriteRenderer> kings = [];

    /// <summary>Makes the kings pale; without it they would dissolve into holes.</summary>
    public Shader fading = null!;

    protected override void StartStep() => kings.ForEach(king => (king.Material, king["_MixOpacity"]) = (fading, KingOpacity));
}
