namespace Tamsel;

/// <summary>Lightning that shows what the dark hides. Each flash finds the shapes in other poses.</summary>
public sealed class Level107Storm : LightningSky
{
    /// <summary>The night, which gives way to a flash.</summary>
    public SpriteRenderer darkness = null!;

    /// <summary>What is seen only in a flash.</summary>
    public List<SpriteRenderer> lit = [];
    public List<SpriteRenderer> bodies = [];
    public List<Sprite> poses = [];

    /// <summary>From this strength of a flash on, everything is fully seen.</summary>
    private const float FullLight = 0.5f;

    private float night;
    private int flashes;
    private bool staysLit;

    public bool IsFlashing { get; private set; }

    public void StayLit() => staysLit = true;

    protected override void StartStep()
    {
        base.StartStep();
        night = darkness.Color.A;
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        float light = staysLit ? 1 : MathF.Min(sr.Color.A / FullLight, 1);
        if (light > 0 && !IsFlashing)
        {
            SoundManager.Instance.PlaySE("Rumble");
            flashes++;
            for (int i = 0; i < bodies.Count; i++)
            {
                bodies[i].Sprite = poses[(i + flashes) % poses.Count];
            }
        }

        IsFlashing = light > 0;
        darkness.Color = darkness.Color with { A = night * (1 - light) };
        foreach (SpriteRenderer picture in lit)
        {
            picture.Color = picture.Color with { A = light };
        }
    }
}
