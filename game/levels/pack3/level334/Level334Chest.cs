using Quorvik.Module;

namespace Tamsel;

/// <summary>The chest in its close-up. Whether its wheels turn is decided when it is opened. The two halves of the code in the wrong order are
/// announced as "Swapped".</summary>
public sealed class Level334Chest : SceneComponent
{
    public Level334Controller controller = null!;
    public List<NumericSpinner> spinners = [];

    /// <summary>The code, a digit for each wheel.</summary>
    public List<int> answers = [];

    /// <summary>Has the states "Open", and "Nervous" for while the wheels are locked.</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>A touch outside it closes the close-up.</summary>
    public BoxCollider chestCol = null!;

    private bool isEnabled;

    public bool IsOpened { get; private set; }

    public bool IsShowing { get; private set; }

    protected override string? Mistake => answers.Count != spinners.Count ? $"{Object} needs a digit for each wheel" : null;

    private static Level level => GameController.Instance.level;

    public void Show()
    {
        Object.Active = IsShowing = true;
        isEnabled = controller.EnableOpenChest();
        anim.PlayAnimSimple(isEnabled ? "Default" : "Nervous");
        foreach (NumericSpinner wheel in spinners)
        {
            wheel.IsInactive = !isEnabled;
            if (!isEnabled)
            {
                wheel.Get<ShakeController>()!.Reset();
            }
        }

        SoundManager.Instance.PlaySE("Select2");
    }

    public void Hide() => Object.Active = IsShowing = false;

    public void OnSpinnerFixed()
    {
        int half = answers.Count / 2;
        if (IsOpened)
        {
            return;
        }

        if (Shows(answers))
        {
            controller.StartRoutine(CoOpenBox()); // it goes on if the back key closes the close-up
        }
        else if (Shows(answers.Skip(half).Concat(answers.Take(half))))
        {
            level.Announce("Swapped");
        }
    }

    protected override void StartStep() => spinners.ForEach(wheel => wheel.OnFixedAction = OnSpinnerFixed);

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (IsOpened || level.disableInput || input.State != InputManager.TouchState.Down || input.IsPointerOverUIObject())
        {
            return;
        }

        if (!level.IsTouchObject(chestCol))
        {
            SoundManager.Instance.PlaySE("Cancel");
            Hide();
        }
        else if (!isEnabled && spinners.Find(wheel => level.IsTouchObject(wheel.col!)) is { } wheel)
        {
            SoundManager.Instance.PlaySE("Denied");
            wheel.Get<ShakeController>()!.StartShake(0.5f, 0.1f);
        }
    }

    private bool Shows(IEnumerable<int> code) => spinners.Select(wheel => wheel.CurrentIndex).SequenceEqual(code);

    private IEnumerator CoOpenBox()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        IsOpened = true;
        anim.PlayAnimSimple("Open", isHandleInputState: false);
        level.PlaySEInList("Open");
        yield return 1f;
        SoundManager.Instance.PlaySE("Solved");
        yield return 1.5f;
        controller.Complete();
        Hide();
    }
}
