namespace Tamsel;

/// <summary>The dark tomb, in which the kings are only half there.</summary>
public sealed class Level122Controller : PinchHandler
{
    private const float KingOpacity = 0.6f;

    public Level122Darkness darkness = null!;
    public List<SpriteRenderer> kings = [];

    protected override void StartStep() => kings.ForEach(king => king["_MixOpacity"] = KingOpacity);
}
