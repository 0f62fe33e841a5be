using Quorvik.Module;

namespace Tamsel;

/// <summary>The jewel box in its close-up. One code opens it with the gem for the door, another with a goat coin.</summary>
public sealed class Level244JewelBox : SceneComponent
{
    public List<NumericSpinner> spinners = [];

    /// <summary>The code for the gem, a digit for each wheel.</summary>
    public List<int> answers = [];

    /// <summary>Has the states "Open" and "Shut".</summary>
    public SimpleAnimationController anim = null!;
    public Level244Controller controller = null!;
    public List<int> coinAnswers = [];
    public GoatCoin coin = null!;
    public SceneObject gem = null!;

    private const int LiftedCoinOrder = 20;

    private bool isOpen;

    protected override string? Mistake =>
        answers.Count != spinners.Count || coinAnswers.Count != spinners.Count ? $"{Object} needs a digit for each wheel in both codes" : null;

    private static Level level => GameController.Instance.level;

    public void OnFixed()
    {
        if (!isOpen && (IsComplete() || IsCompleteCoin()))
        {
            isOpen = true;
            StartRoutine(IsComplete() ? CoComplete() : CoCompleteCoin());
        }
    }

    public bool IsComplete() => Shows(answers);

    public bool IsCompleteCoin() => Shows(coinAnswers);

    protected override void CreateStep() => spinners.ForEach(wheel => wheel.OnFixedAction = OnFixed);

    private bool Shows(List<int> code) => spinners.Select(wheel => wheel.CurrentIndex).SequenceEqual(code);

    private IEnumerator CoComplete()
    {
        (coin.Object.Active, gem.Active) = (false, true);
        yield return CoOpen();
        controller.SetJewelBoxOpen();
    }

    private IEnumerator CoCompleteCoin()
    {
        gem.Active = false;
        yield return CoOpen();
        if (!coin.IsAquired)
        {
            GameController.Instance.SortSpritesAndParticles(coin.Object, LiftedCoinOrder, isParticleBack: false);
            coin.Detect();
            yield return 1f;
        }

        // The player has lost nothing, so the room comes back without the flash of a failure.
        anim.PlayAnimSimple("Shut", isHandleInputState: false);
        yield return 0.5f;
        GameManager.Instance.SwitchScene("Game");
    }

    private IEnumerator CoOpen()
    {
        controller.StayInCloseUp();
        controller.closeButton.Hide();
        spinners.ForEach(wheel => wheel.IsInactive = true);
        level.SetInputState(false);
        level.PlaySound("Switch3");
        yield return 0.25f;
        GameController.Instance.SoundAndVibration("OpenDoor", Vibration.Mode.Nope);
        anim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
    }
}
