namespace Tamsel;

/// <summary>Coins that turn to their next face at a tap, until their values add up to a target.
/// <para>It announces (<see cref="PuzzleShow"/>) "TooLittle", "TooMuch" or "Solved" after each tap; a coin may have the state "Turned".
/// Level 227 is an example.</para></summary>
public sealed class KaiQuiz : SceneComponent
{
    public List<KaiQuizCoin> coins = [];

    /// <summary>The picture of each face.</summary>
    public List<Sprite> coinSprites = [];

    /// <summary>The value of each face.</summary>
    public List<int> coinNums = [];
    public Label textTarget = null!;
    public Label textSum = null!;
    public int targetNum;
    public CompleteSwitcher? completeSwitcher;

    private const int Headline = 3023;

    public int sum { get; private set; }

    public void UpdateSum()
    {
        sum = coins.Sum(coin => coinNums[coin.currentIndex]);
        textSum.Text = $"{sum}";
    }

    public void CheckComplete()
    {
        Level level = GameController.Instance.level;
        level.Announce(sum < targetNum ? "TooLittle" : sum > targetNum ? "TooMuch" : "Solved");
        if (sum != targetNum)
        {
            return;
        }

        level.SetInputState(false);
        if (completeSwitcher is null)
        {
            level.PlaySound("Solved2");
            level.Complete();
        }
        else
        {
            completeSwitcher.Complete(true, Headline, 0.5f);
        }
    }

    protected override void StartStep()
    {
        textTarget.Text = $"= {targetNum}";
        coins.ForEach(coin => coin.InitQuiz(this));
        UpdateSum();
    }
}
