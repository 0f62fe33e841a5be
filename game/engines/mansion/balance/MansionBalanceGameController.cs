namespace Tamsel;

/// <summary>A door puzzle whose close-up holds a <see cref="MansionBalance"/>, its weights and a wheel for each hidden weight. It is won in the
/// close-up, after the scene's state "Solved".</summary>
public class MansionBalanceGameController : DoorPuzzleController
{
    public List<MansionBalanceSpinner> spinners = [];

    private bool isSolved;

    public bool IsComplete => spinners.TrueForAll(spinner => spinner.IsCorrect);

    public void CheckComplete()
    {
        if (!isSolved && IsComplete)
        {
            isSolved = true;
            StayInCloseUp();
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        spinners.ForEach(spinner => spinner.SwitchOn());
        yield return 1f;
        level.CompleteAfter("Solved");
    }
}
