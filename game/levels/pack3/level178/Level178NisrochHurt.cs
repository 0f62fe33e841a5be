using Platform.Sounds;

namespace Tamsel;

/// <summary>The cook with a stomach ache. The last taps push more and more cutlery through his apron.</summary>
public sealed class Level178NisrochHurt : Unit
{
    public SceneObject hitParticle = null!;
    public int numComplete = 5;
    public SpriteRenderer wound = null!;

    /// <summary>From the worst to the slightest.</summary>
    public List<Sprite> woundImages = [];
    public Sound swordSound = null!;
    public Level178Controller controller = null!;

    private int numHit;

    public override bool Detect()
    {
        if (numHit >= numComplete)
        {
            return false;
        }

        GameController.Instance.ShowParticle(hitParticle, level.TouchPosition());
        PlayAnim("Damaged");
        int left = numComplete - ++numHit;
        if (left < woundImages.Count)
        {
            (wound.Object.Active, wound.Sprite) = (true, woundImages[left]);
            SoundManager.Instance.PlaySE(swordSound);
        }
        else
        {
            SoundManager.Instance.PlaySE("Hit");
        }

        if (left > 0)
        {
            return base.Detect();
        }

        SoundManager.Instance.PlaySE("Monster2");
        controller.Complete();
        return false;
    }
}
