/*
 * Checks the targets each frame and, once all are dead, stops input and shooting, plays a clip and
 * completes the level.
 */
namespace Tamsel;

/// <summary>Wins a level when arrows have hit all that there is to hit.</summary>
public sealed class Level22Controller : SceneComponent
{
    public List<ArrowTarget> targets = [];
    public BowController bowController = null!;

    private bool isFinished;

    protected override void FrameStep()
    {
        // An empty list passes this test too, so the ending would then start on the first frame.
        if (!isFinished && targets.TrueForAll(target => target.IsDead))
        {
            isFinished = true;
            StartRoutine(CoFinish());
        }
    }

    private IEnumerator CoFinish()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        bowController.DisableShoot = true;
        GameController.Instance.PlayAnimation(Get<ClipPlayer>(), "Complete");
        yield return 1f;
        level.Complete();
    }
}
