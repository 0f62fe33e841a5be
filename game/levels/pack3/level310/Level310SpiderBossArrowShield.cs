/*
 * Answers each arrow that hits the web with a short show of Patrick's sweat, and announces
 * "Caught" unless input is disabled.
 */
namespace Tamsel;

/// <summary>The web that catches Patrick's arrows.</summary>
public sealed class Level310SpiderBossArrowShield : ArrowTarget
{
    public SceneObject patrickSweat = null!;

    private Routine? sweating;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        if (!GameController.Instance.level.disableInput)
        {
            GameController.Instance.level.Announce("Caught");
        }

        // A new hit restarts the show: with hits at 0 and 0.4, the sweat goes at 1.1 and not at
        // 0.7.
        sweating?.Stop();
        sweating = StartRoutine(CoShowSweat());
    }

    private IEnumerator CoShowSweat()
    {
        yield return 0.2f;
        patrickSweat.Active = true;
        yield return 0.5f;
        patrickSweat.Active = false;
    }
}
