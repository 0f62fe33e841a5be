/*
 * Stops the music and plays the death animation when hit in an undecided level; its end sets
 * IsDeadAnimEnd, for which Level102Controller waits.
 */
namespace Tamsel;

/// <summary>The serpent who hums the spell.</summary>
public sealed class Level102Uroboros : ArrowTarget
{
    public SimpleAnimationController anim = null!;

    public bool IsDeadAnimEnd { get; private set; }

    protected override void OnArrowHit()
    {
        if (!GameController.Instance.level.IsFinished)
        {
            SoundManager.Instance.StopBGM();
            anim.PlayAnim("Dead", () => IsDeadAnimEnd = true);
        }
    }
}
