using Platform.Sounds;

namespace Tamsel;

/// <summary>A lamp of the memory game.</summary>
public sealed class MemoryGameTarget : SceneComponent
{
    public int id;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    /// <summary>Its own note, heard whenever it lights for a time.</summary>
    public Sound? tone;

    private SpriteRenderer sr => field ??= Get<SpriteRenderer>()!;

    public void Light() => sr.Sprite = spriteOn;

    public void Light(float time)
    {
        StopAllRoutines();
        StartRoutine(CoLight(time));
    }

    protected override void DisableStep() => sr.Sprite = spriteOff;

    private IEnumerator CoLight(float time)
    {
        Light();
        if (tone is not null)
        {
            SoundManager.Instance.PlaySE(tone);
        }

        yield return time;
        sr.Sprite = spriteOff;
    }
}
