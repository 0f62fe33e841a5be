using Platform.Sounds;

namespace Tamsel;

/// <summary>The cook. Nothing harms him from outside; once he has swallowed Abel, each tap is a kick from within.</summary>
public sealed class Level178Nisroch : Unit
{
    private const int HitsUntilHurt = 3;

    public SimpleAnimationController anim = null!;
    public BoxCollider mouthCol = null!;
    public Sound EatSound = null!;
    public SceneObject hitParticle = null!;
    public SceneObject nisrochHurt = null!;

    /// <summary>What shows that Abel is inside.</summary>
    public List<SceneObject> fullBelly = [];

    private bool isAbelEaten;
    private int numHit;

    /// <summary>Returns whether he had room for it.</summary>
    public bool Eat(bool isAbel)
    {
        if (isAbelEaten)
        {
            return false;
        }

        isAbelEaten = isAbel;
        fullBelly.ForEach(part => part.Active = isAbel);
        SoundManager.Instance.PlaySE(EatSound);
        anim.PlayAnim("Eat", anim.PlayDefault);
        level.Announce(isAbel ? "Swallowed" : "Snack");
        return true;
    }

    public void Attack()
    {
        SoundManager.Instance.PlaySE("Denied");
        anim.PlayAnim("Attack", anim.PlayDefault);
    }

    public override bool Detect()
    {
        if (isAbelEaten)
        {
            GameController.Instance.ShowParticle(hitParticle, level.TouchPosition());
            SoundManager.Instance.PlaySE("Hit");
            anim.PlayAnim("Damaged", anim.PlayDefault);
            if (++numHit >= HitsUntilHurt)
            {
                (nisrochHurt.Active, Object.Active) = (true, false);
                SoundManager.Instance.PlaySE("Monster2");
                return false;
            }
        }

        return base.Detect();
    }
}
