namespace Tamsel;

/// <summary>The end of a mad monkey or a gorilla: the spell bursts out of him and his pictures fade. The object stays active.</summary>
public sealed class MadMonkey : SceneComponent
{
    private const float FadeTime = 1;

    /// <summary>The burst, and its height above the object.</summary>
    public SceneObject particle = null!;
    public float particleOffset;

    public void Dead()
    {
        SceneObject burst = particle.Clone(Object.Parent);
        burst.Transform.Position = Transform.Position + new Vector3(0, particleOffset, 0);
        burst.Active = true;
        StartRoutine(CoDead());
    }

    private IEnumerator CoDead()
    {
        // the hidden ones too: he may blink or turn angry while he fades
        List<SpriteRenderer> pictures = Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        for (float t = 0; t < FadeTime;)
        {
            t += World.FrameTime;
            foreach (SpriteRenderer picture in pictures)
            {
                picture.Color = new Color(1, 1, 1, MathF.Max(1 - (t / FadeTime), 0));
            }

            yield return null;
        }
    }
}
