namespace Tamsel;

/// <summary>All that flies past the dragon. On its way to the left it brings the rain, then the gale, then the goal.</summary>
public sealed class Level68Stage : SceneComponent
{
    private const float Breeze = 50;
    private const float Gale = 3000;

    public Level68Dragon dragon = null!;
    public RainEffect rain = null!;

    /// <summary>In units a second, before and in the gale.</summary>
    public float defaultScrollSpeed = 5;
    public float maxScrollSpeed = 10;
    public float TimeToScorllSpeedMax = 3;

    /// <summary>Its own x at which each thing happens, and where it comes to rest.</summary>
    public float rainStartX = -60;
    public float scrollSpeedUpX = -120;
    public float goalX = -240;
    public float FinalX = -245;

    /// <summary>Shown at the goal.</summary>
    public SceneObject arrival = null!;

    private float scrollSpeed;
    private bool isRaining;
    private bool isScrollSpeedUp;
    private bool isGoal;

    private float X
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }

    protected override void StartStep()
    {
        rain.Object.Active = true;
        scrollSpeed = defaultScrollSpeed;
    }

    protected override void FrameStep()
    {
        if (GameController.Instance.level.IsFinished || isGoal)
        {
            return;
        }

        X -= scrollSpeed * World.FrameTime;
        if (!isRaining && X <= rainStartX)
        {
            isRaining = true;
            StartRoutine(CoRaining());
        }
        else if (!isScrollSpeedUp && X <= scrollSpeedUpX)
        {
            isScrollSpeedUp = true;
            StartRoutine(CoScrollSpeedUp());
        }
        else if (X <= goalX)
        {
            isGoal = true;
            dragon.Complete();
            arrival.Active = true;
            StartRoutine(CoRainStop());
            StartRoutine(CoFinalScroll());
        }
    }

    private static IEnumerator Over(float seconds, Action<float> action) => GameController.Instance.CoTimeAction(seconds, t => action(MathF.Min(t, 1)));

    private IEnumerator CoRaining() => Over(3, t => rain.intensity = t);

    private IEnumerator CoScrollSpeedUp() =>
        Over(TimeToScorllSpeedMax, t => (scrollSpeed, rain.windMain) = (float.Lerp(defaultScrollSpeed, maxScrollSpeed, t), float.Lerp(Breeze, Gale, t)));

    private IEnumerator CoRainStop() => Over(2, t => rain.intensity = 1 - t);

    private IEnumerator CoFinalScroll() => Over(3, t => X = float.Lerp(goalX, FinalX, t));
}
