namespace Tamsel;

/// <summary>A plughole that opens and closes by its own clock during a voyage. It is dangerous from the moment it begins to open until it has
/// closed.</summary>
public sealed class Level128Vortex : SceneComponent
{
    /// <summary>The whirl: small, larger, wide open.</summary>
    public List<Sprite> sprites = [];

    public SpriteRenderer sr = null!;
    public BoxCollider col = null!;

    /// <summary>Plays "Pulled" while the hole is open.</summary>
    public ClipPlayer plug = null!;

    /// <summary>Seconds: until it first opens, closed between two openings, and wide open.</summary>
    public float delay;
    public float interval;
    public float activeTime;

    /// <summary>Whether the star lies on its plug.</summary>
    public bool IsStar;

    public Star? star;

    private const float appearingTime = 0.2f;

    public bool IsActive { get; private set; }

    public void StartActive() => StartRoutine(CoActive());

    public void Reset()
    {
        StopAllRoutines();
        SetOpen(false);
    }

    /// <summary>Stays wide open for the ship that it has caught.</summary>
    public void Swallow()
    {
        StopAllRoutines();
        (sr.Enabled, sr.Sprite) = (true, sprites[2]);
    }

    public void StarAquired()
    {
        StopAllRoutines();
        star!.StartAction(0, null);
    }

    protected override void StartStep() => sr.Enabled = false;

    private IEnumerator CoActive()
    {
        yield return delay;
        while (true)
        {
            SetOpen(true);
            foreach (int stage in (int[])[0, 1, 2, 1, 0])
            {
                sr.Sprite = sprites[stage];
                yield return stage == 2 ? activeTime : appearingTime;
            }

            SetOpen(false);
            yield return interval;
        }
    }

    private void SetOpen(bool isOpen)
    {
        sr.Enabled = IsActive = isOpen;
        plug.Play(isOpen ? "Pulled" : "Default");
        if (IsStar)
        {
            star!.Object.Active = !isOpen;
        }
    }
}
