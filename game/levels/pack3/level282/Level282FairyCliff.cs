/*
 * A hit takes the input away, drops the top and shows the fairy at once, then hands input back
 * after a second.
 */
namespace Tamsel;

/// <summary>The second cliff, whose top falls when it is hit and uncovers the fairy.</summary>
public sealed class Level282FairyCliff : ArrowTarget
{
    public SimpleAnimationController anim = null!;
    public SceneObject fairy = null!;
    public Level282Controller controller = null!;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        StartRoutine(CoFall());
    }

    private IEnumerator CoFall()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        anim.PlayAnim("Fall", null);
        fairy.Active = true;
        yield return 1f;
        if (!User.Instance.IsFairy(level.data.level))
        {
            SoundManager.Instance.PlaySE("Solved");
        }

        // If the cliff has begun to break meanwhile, IsBroken is true and input stays off for the
        // ending.
        controller.EndInterlude();
    }
}
