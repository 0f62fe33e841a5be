using System.Globalization;

namespace Tamsel;

/// <summary>A sooty painting that a candle burns clean. If its pictures come out in the right order, the flower steps out of it.</summary>
public sealed class Level284PictureMask : WorldMapMask
{
    public SimpleAnimationController pepeAnim = null!;
    public SimpleAnimationController kaiAnim = null!;
    public List<Level284Target> targets = [];

    /// <summary>The ids of the targets in the right order.</summary>
    public List<int> Answer = [];
    public NoiseDead flowerDead = null!;

    private readonly List<int> completeOrder = [];

    protected override IEnumerable<Vector4> Areas => targets.Select(target => target.TargetRect);

    private static Level level => GameController.Instance.level;

    /// <summary>Records the pictures that have just come out, and returns whether there are enough to judge.</summary>
    protected override bool IsTargetRevealed()
    {
        foreach (Level284Target target in targets)
        {
            if (!target.IsComplete && completeOrder.Count < Answer.Count && IsRevealed(target.TargetRect))
            {
                Record(target);
            }
        }

        return completeOrder.Count >= Answer.Count;
    }

    protected override void Complete()
    {
        if (CheckComplete())
        {
            StartRoutine(CoComplete());
        }
        else
        {
            level.Announce("Weed");
            level.FailAndReloadLevel();
        }
    }

    /// <summary>Whether the order is right so far.</summary>
    private bool CheckComplete() => completeOrder.SequenceEqual(Answer.Take(completeOrder.Count));

    private void Record(Level284Target target)
    {
        target.IsComplete = true;
        completeOrder.Add(target.id);
        level.PlaySEInList("Show");
        GameController.Instance.VibrationPop();
        target.clean?.Active = true;
        target.turn?.Text = completeOrder.Count.ToString(CultureInfo.InvariantCulture);
        level.Announce(CheckComplete() ? "InTurn" : "OutOfTurn");
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Appear");
        smokeParticleTemplate?.Active = false;
        flowerDead.Object.Active = true;
        level.Announce("Bloom");
        yield return flowerDead.CoAppear(2, 0);
        mageAnim.PlayAnim("Complete", null);
        pepeAnim.PlayAnim("Joy", null);
        kaiAnim.PlayAnim("Joy", null);
        level.CompleteAfter("StepOut");
    }
}
