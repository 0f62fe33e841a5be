/*
 * Plays the ending once StartScene is called: for four seconds one shared value lowers the water,
 * fades its sound and changes the background colour. Then the water is hidden, and after a short
 * pause the level is completed with fireworks and people.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The closing picture: the flood runs off the deck, and everybody comes out to cheer. Its clip player plays "Ebb" meanwhile.</summary>
public sealed class Level134CompleteScene : SceneComponent
{
    private const float EbbTime = 4;
    private const int Headline = 3002;

    public SceneObject water = null!;
    public Vector3 waterTargetPos;
    public SceneObject people = null!;
    public FireworksEffect fireworksEffect = null!;
    public Color bgStartColor;
    public Color bgTargetColor;
    public SpriteRenderer bg = null!;

    private AudioSource audioSource = null!;

    public void StartScene()
    {
        audioSource = Get<AudioSource>()!;
        StartRoutine(CoUpdate());
    }

    private IEnumerator CoUpdate()
    {
        Get<ClipPlayer>()!.Play("Ebb");
        audioSource.Play();
        Vector3 start = water.Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(EbbTime, share =>
        {
            // The cap keeps the volume from going below 0 if the last share is above 1. At a share
            // of 0.25 the water has gone a quarter of its way and the volume is 0.75.
            float t = MathF.Min(share, 1);
            water.Transform.LocalPosition = Vector3.Lerp(start, waterTargetPos, t);
            audioSource.Volume = 1 - t;
            bg.Color = Color.Lerp(bgStartColor, bgTargetColor, t);
        });
        audioSource.Stop();
        water.Active = false;
        yield return 0.5f;
        GameController.Instance.level.CompleteSpecial(Headline);
        SoundManager.Instance.PlaySE("Cheer");
        fireworksEffect.Play();
        people.Active = true;
    }
}
