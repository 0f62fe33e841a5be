namespace Tamsel;

/// <summary>Ends the level after the first hit: it is won only if all three mad monkeys fell at once. It announces "AllThree" or "TooFew".</summary>
public sealed class Level96Controller : SceneComponent
{
    private const int MadMonkeys = 3;
    private const float OutcomeDelay = 2;

    public void Judge(int fallen)
    {
        Level level = GameController.Instance.level;
        bool isWon = fallen == MadMonkeys;
        level.SetInputState(false);
        level.Announce(isWon ? "AllThree" : "TooFew");
        GameController.Instance.DelayedAction(isWon ? level.Complete : level.FailAndReloadLevel, OutcomeDelay);
    }
}
