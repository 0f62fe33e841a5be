namespace Tamsel;

/// <summary>One of two mad monkeys. The level is won when both have been hit.</summary>
public sealed class Level103MadMonkey : ArrowTarget
{
    public Level103MadMonkey other = null!;

    /// <summary>The seconds from the second hit to the victory.</summary>
    public float finishTime = 1;

    protected override void OnArrowHit()
    {
        Get<MadMonkey>()!.Dead();
        if (other.IsDead)
        {
            Level level = GameController.Instance.level;
            level.SetInputState(false);
            level.Announce("BothDown");
            GameController.Instance.DelayedAction(level.Complete, finishTime);
        }
    }
}
