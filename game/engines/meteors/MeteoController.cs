namespace Tamsel;

/// <summary>A shower of meteors that hit nothing. The scene gives it a hidden <see cref="Meteo2"/> as the template, a box in which they start and
/// one at which they aim. Each pair of numbers is the least and the most.</summary>
public class MeteoController : SceneComponent
{
    public Meteo2 meteoTemplate = null!;
    public BoxCollider meteoStartRange = null!;
    public BoxCollider meteoTargetRange = null!;

    /// <summary>The seconds that a meteor flies.</summary>
    public Vector2 meteoTimeRange;

    /// <summary>The seconds from one meteor to the next.</summary>
    public Vector2 meteoInterval;

    /// <summary>The width of a trail, which also sizes the explosion.</summary>
    public Vector2 meteoScale;

    /// <summary>The strongest upward <see cref="force"/>, for levels that steer the shower.</summary>
    public float forceMaxY = 3;

    /// <summary>Whether meteors keep coming after the level has ended.</summary>
    public bool ForcePlaying;

    /// <summary>Whether it begins with <see cref="burstNum"/> meteors at once.</summary>
    public bool IsBurst;
    public int burstNum;

    private float t;
    private float time;

    /// <summary>A push that bends the way of every meteor.</summary>
    public Vector3 force { get; set; }

    /// <summary>Whether no new meteors come. Those in the air fly on.</summary>
    public bool IsPausing { get; set; }

    public void CreateMeteo()
    {
        (Vector3 start, Vector3 target) = (PointIn(meteoStartRange.Bounds), PointIn(meteoTargetRange.Bounds));
        (float flightTime, float scale) = (Util.RandF(meteoTimeRange), Util.RandF(meteoScale));
        SceneObject meteor = meteoTemplate.Object.Clone(null);
        meteor.Get<Meteo2>()!.Init(start, target, flightTime, scale, this);
        meteor.Active = true;
    }

    protected override void StartStep()
    {
        time = Util.RandF(meteoInterval);
        for (int i = 0; IsBurst && i < burstNum; i++)
        {
            CreateMeteo();
        }
    }

    protected override void FrameStep()
    {
        if (IsPausing || (GameController.Instance.level.IsFinished && !ForcePlaying))
        {
            return;
        }

        t += World.FrameTime;
        if (t >= time)
        {
            t -= time;
            time = Util.RandF(meteoInterval);
            CreateMeteo();
        }
    }

    private static Vector3 PointIn(Bounds box) => new(Util.RandF(box.Min.X, box.Max.X), Util.RandF(box.Min.Y, box.Max.Y), 0);
}
