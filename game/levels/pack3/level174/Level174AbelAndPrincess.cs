namespace Tamsel;

/// <summary>The shy pair. Each tap brings their heart out or puts it away again, which is announced as "Smitten" and "Shy".</summary>
public sealed class Level174AbelAndPrincess : Unit
{
    public Level174Heart heart = null!;

    /// <summary>What hangs in the air between them: without the heart, and with it.</summary>
    public List<Sprite> sprites = [];
    public SpriteRenderer sr = null!;

    public bool isHeartOn { get; private set; }

    public override bool Detect()
    {
        isHeartOn = !isHeartOn;
        if (isHeartOn)
        {
            heart.Show();
        }
        else
        {
            heart.Hide();
        }

        sr.Sprite = sprites[isHeartOn ? 1 : 0];
        level.Announce(isHeartOn ? "Smitten" : "Shy");
        return base.Detect();
    }
}
